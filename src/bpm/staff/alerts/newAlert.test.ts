import { frequencies, resultTypes } from '../choices';
import { alertDefinition, emptyAlert } from './newAlert';

test('fields that were left out are sent empty', () => {
  expect(JSON.stringify(alertDefinition({ ...emptyAlert, name: 'Returns', code: 'RET' }))).toBe(
    '{"alert_name":"Returns","alert_code":"RET","is_active":false,"active_from_date":"","active_to_date":"",' +
      '"description":"","display_order":null,"frequency":0,"result_type":""}',
  );
});

test('the frequency is sent by id, the result type by name and the display order as a number', () => {
  const definition = alertDefinition({
    ...emptyAlert,
    to: new Date('2026-03-05T09:30:00+07:00'),
    frequency: frequencies.find(({ name }) => name === 'Weekly'),
    resultType: resultTypes.at(-1),
    displayOrder: '07',
  });
  expect(definition).toMatchObject({
    active_to_date: '2026-03-05T02:30:00.000Z',
    display_order: 7,
    frequency: 3,
    result_type: 'Products',
  });
});

import { renderHook } from '@testing-library/react-native';
import { confirm } from '@/platform/feedback';
import { useCreation } from './useCreation';

jest.mock('@/platform/feedback', () => ({ toast: jest.fn(), confirm: jest.fn(async () => false) }));

const backend = jest.fn();
const send = (create: ReturnType<typeof useCreation>, name: string) => create('create', { name });

test('a form asks after a lost response, also once it is edited, until its record is created', async () => {
  globalThis.fetch = backend.mockRejectedValueOnce(new TypeError('Network request failed'));
  const openForm = () => renderHook(useCreation).result;
  const form = openForm();
  await send(form.current, 'Ana');
  backend.mockResolvedValue({ status: 200, text: async () => '{"api_status_id":200}' });

  expect(await send(form.current, 'Anna')).toMatchObject({ isDeclined: true });
  expect(await send(openForm().current, 'Ana')).toMatchObject({ isDeclined: true });
  expect(await send(openForm().current, 'Bea')).toMatchObject({ outcome: 'done' });
  expect(confirm).toHaveBeenCalledTimes(2);

  jest.mocked(confirm).mockResolvedValueOnce(true);
  expect(await send(form.current, 'Anna')).toMatchObject({ outcome: 'done' });
  expect(await send(form.current, 'Carl')).toMatchObject({ outcome: 'done' });
  expect(confirm).toHaveBeenCalledTimes(3);

  backend.mockRejectedValueOnce(new TypeError('Network request failed'));
  await send(form.current, 'Dora');
  const other = await form.current('create', { name: 'Dora' }, { identity: 'another record' });
  expect(other).toMatchObject({ outcome: 'done' });
  expect(await send(openForm().current, 'Dora')).toMatchObject({ isDeclined: true });
});

test('a form that stays open asks once before it creates the same record again', async () => {
  globalThis.fetch = backend.mockResolvedValue({ status: 200, text: async () => '{"api_status_id":200}' });
  jest.mocked(confirm).mockClear();
  const form = renderHook(() => useCreation({ staysOpen: true })).result;
  await send(form.current, 'Eve');
  await send(form.current, 'Finn');
  expect(confirm).not.toHaveBeenCalled();

  expect(await send(form.current, 'Finn')).toEqual({ outcome: 'cancelled' });
  jest.mocked(confirm).mockResolvedValueOnce(true);
  backend.mockRejectedValueOnce(new TypeError('Network request failed'));
  expect(await send(form.current, 'Finn')).toEqual({ outcome: 'unknown' });
  expect(confirm).toHaveBeenCalledTimes(2);
  expect(await send(form.current, 'Finn')).toMatchObject({ isDeclined: true });
  expect(confirm).toHaveBeenCalledTimes(3);

  const sendAsItself = (name: string) => form.current('create', { name }, { identity: name });
  backend.mockRejectedValueOnce(new TypeError('Network request failed'));
  expect(await sendAsItself('Gil')).toEqual({ outcome: 'unknown' });
  expect(await sendAsItself('Finn')).toEqual({ outcome: 'cancelled' });
});

import { randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import { byGuid } from '../../server/lists';
import type { Random } from '../../server/random';
import { refuse } from '../../server/responses';

/** What the records of all registers have. A register holds its newest record first. */
type Entry = { guid_id: string; serial: number; created_date: string; status_id: number };

const firstSerial = 1001;

const entry = (guid_id: string, index: number, created: dayjs.Dayjs): Entry => ({
  guid_id,
  serial: firstSerial + index,
  created_date: created.format('YYYY-MM-DD HH:mm'),
  status_id: 1,
});

/** Records that were made a fixed number of hours apart. */
export const seedRegister = <Values>(
  random: Random,
  count: number,
  hours: number,
  create: (created: dayjs.Dayjs) => Values,
) =>
  Array.from({ length: count }, (_, age) => {
    const created = dayjs().subtract(age * hours + 1, 'hour');
    return { ...entry(random.guid(), count - age - 1, created), ...create(created) };
  });

export function addTo<Values>(register: (Entry & Values)[], values: Values) {
  const added = { ...entry(randomUUID(), register.length, dayjs()), ...values };
  register.unshift(added);
  return { guid_id: added.guid_id };
}

/** Resolves a reference that may be empty, and refuses an unknown one. */
export const optionalByGuid = <Row extends { guid_id: string }>(rows: readonly Row[], guid: string, kind: string) =>
  guid ? (byGuid(rows, guid) ?? refuse(`There is no such ${kind}`)) : undefined;

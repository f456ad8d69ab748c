import type { RecordLine } from '@/core/lists/RecordRow';
import { dateTimeText } from '@/core/values/dates';
import * as s from '@/core/values/shape';
import { purposeName } from './record';

export const listRow = s.record({
  guid_id: s.text,
  image_url: s.text,
  code: s.text,
  created_date: s.text,
  date1: s.text,
  date2: s.text,
  /** Above 0 when the purpose was picked. */
  number_l: s.number,
  /** The picked purpose's id. */
  uploaded_no_of_rows: s.number,
  /** The typed purpose. */
  container_name: s.text,
  name: s.text,
  from_facility: s.text,
  primary_partner: s.text,
  created_by: s.text,
});

type ListRow = s.Of<typeof listRow>;

const assignment = (row: ListRow): RecordLine[] => [
  ['Assigned To:', row.name],
  ['Location:', row.from_facility],
];

export const attendanceLines = (row: ListRow): RecordLine[] => [
  ['', [row.date1, row.date2].map(dateTimeText).filter(Boolean).join(' - ')],
  ...assignment(row),
];

export const visitLines = (row: ListRow): RecordLine[] => [
  ['Purpose:', row.number_l > 0 ? purposeName(row.uploaded_no_of_rows) : row.container_name],
  ...assignment(row),
  ['Client:', row.primary_partner],
  ['Created By:', row.created_by],
];

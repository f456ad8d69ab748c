import { hasPhotos, hasPhotosToReview, taskRecord, timeLine } from './taskRecord';

const [pending, expired, submitted, approved] = [1, 2, 3, 6];

const task = (status_id: number, process_type = 3) =>
  taskRecord({ status_id, process_type, CreatedOnUTC: '2026-12-05T07:05:00', CompletedAt: '2026-12-05 13:40' });

test.each([
  ['pending', task(pending), 'Crtd On : 05/12/2026 7:05 AM', false, false],
  ['expired', task(expired), 'Crtd On : 05/12/2026 7:05 AM', false, false],
  ['submitted', task(submitted), 'Sbtd On : 05/12/2026 1:40 PM', true, true],
  ['approved', task(approved), 'Sbtd On : 05/12/2026 1:40 PM', true, false],
  ['submitted, of another process', task(submitted, 2), 'Sbtd On : 05/12/2026 1:40 PM', false, false],
])('a task that is %s shows its time and offers its photos', (_, row, time, photos, review) => {
  expect([timeLine(row).join(' '), hasPhotos(row), hasPhotosToReview(row)]).toEqual([time, photos, review]);
});

import { filesOf } from './attachments';

test('files are split by their MIME type, whatever their address says', () => {
  const attachments = [
    ['application/pdf', 'https://t.test/a'],
    ['image/png', 'https://t.test/b.pdf.png'],
    ['Application/PDF', 'https://t.test/c.pdf'],
    ['text/plain', 'https://t.test/d.jpg'],
    ['image/png', ''],
  ].map(([image_extension = '', image_url = ''], row_id) => ({ row_id, image_extension, image_url, image_name: '' }));
  const document = { row_id: 1, document_name: '', created_on_utc: '', attachments };

  expect(filesOf(document, 'pdf')).toEqual([attachments[0]]);
  expect(filesOf(document, 'image')).toEqual([attachments[1]]);
});

/** A line of text, or a table row: the first cell is left-aligned, the others are right-aligned columns. */
export type PdfLine = string | readonly (string | number)[];

const linesPerPage = 46;
/** Courier at 10 points fits this many characters between the margins of an A4 page. */
const lineWidth = 82;
const columnWidth = 12;

/** A plain A4 document, such as an invoice, with the title on every page. */
export function pdf(title: string, lines: readonly PdfLine[]): Buffer {
  const pages = Array.from({ length: Math.ceil(lines.length / linesPerPage) || 1 }, (_, page) =>
    pageContent(title, lines.slice(page * linesPerPage, (page + 1) * linesPerPage)),
  );
  // Objects 1 to 4 are fixed; each page adds itself and its content.
  const pageId = (page: number) => 5 + page * 2;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, page) => `${pageId(page)} 0 R`).join(' ')}] >>`,
    font('Helvetica-Bold'),
    font('Courier'),
    ...pages.flatMap((content, page) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${pageId(page) + 1} 0 R /Resources << /Font << /Title 3 0 R /Body 4 0 R >> >> >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ]),
  ];

  let body = '%PDF-1.4\n';
  let xref = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  for (const [index, object] of objects.entries()) {
    xref += `${String(body.length).padStart(10, '0')} 00000 n \n`;
    body += `${index + 1} 0 obj\n${object}\nendobj\n`;
  }
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${body.length}\n%%EOF\n`;
  return Buffer.from(body + xref + trailer, 'latin1');
}

const font = (name: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;

const pageContent = (title: string, lines: readonly PdfLine[]) =>
  [
    `BT /Title 18 Tf 50 780 Td ${literal(title)} Tj /Body 10 Tf 15 TL 0 -15 Td`,
    ...lines.map((line) => `${literal(layOut(line))} '`),
    'ET',
  ].join('\n');

function layOut(line: PdfLine) {
  if (typeof line === 'string') return line;
  const [first = '', ...others] = line.map((cell) => toLatin1(String(cell)));
  const columns = others.map((cell) => cell.padStart(columnWidth)).join('');
  const room = Math.max(0, lineWidth - columns.length);
  return first.slice(0, room).padEnd(room) + columns;
}

/** The built-in fonts have no other characters. */
const toLatin1 = (text: string) =>
  text
    .replaceAll('₹', 'Rs.')
    .replaceAll('’', "'")
    .replace(/[^ -~¡-ÿ]/g, '?');

const literal = (text: string) => `(${toLatin1(text).replace(/[\\()]/g, '\\$&')})`;

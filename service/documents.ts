type Line = { text: string; size: number; bold?: boolean; gray?: boolean };

// the fonts that need not be part of a PDF have only Latin letters
const written = (text: string) => text.replace(/[^\x20-\x7e]/g, '?').replace(/[\\()]/g, '\\$&');

const paragraphs = [
  'This document belongs to the records of the business. Keep it until the matter',
  'that it describes is settled, and bring it along when you visit one of our offices.',
  '',
  'Amounts are in kyat and include the charges that were agreed when the order was',
  'placed. Fuel is measured at 27 degrees; differences of up to 0.5 percent are usual.',
  '',
  'Questions are answered by the office that issued this document, from 9 in the',
  'morning to 5 in the evening, except on public holidays.',
];

function pageLines(title: string, number: number, count: number): Line[] {
  return [
    { text: 'TOVALIN', size: 11, bold: true },
    { text: title, size: 24, bold: true },
    { text: `Part ${number}`, size: 15, bold: true },
    ...[...paragraphs, '', ...paragraphs].map((text) => ({ text, size: 11 })),
    { text: `Page ${number} of ${count}`, size: 9, gray: true },
  ];
}

const drawLines = (lines: Line[]) =>
  [
    '0 0.588 0.533 rg 0 832 595 10 re f',
    ...lines.map(({ text, size, bold, gray }, index) => {
      const y =
        index === lines.length - 1
          ? 40
          : 800 - lines.slice(0, index + 1).reduce((sum, line) => sum + line.size * 1.8, 0);
      return `BT ${gray ? '0.5 g' : bold ? '0 0.4 0.36 rg' : '0.1 g'} /${bold ? 'B' : 'R'} ${size} Tf 56 ${y.toFixed(1)} Td (${written(text)}) Tj ET`;
    }),
  ].join('\n');

/** A PDF of `count` pages. Its name, such as "INV-1001", is the title of each page. */
export function writeDocument(name: string, count = 3): string {
  const font = (base: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${base} >>`;
  const firstPage = 5;
  const objects = ['<< /Type /Catalog /Pages 2 0 R >>', '', font('Helvetica'), font('Helvetica-Bold')];
  for (let number = 1; number <= count; number += 1) {
    const content = drawLines(pageLines(name.replace(/[-_]+/g, ' '), number, count));
    objects.push(
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /R 3 0 R /B 4 0 R >> >> /Contents ${objects.length + 2} 0 R >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    );
  }
  objects[1] = `<< /Type /Pages /Count ${count} /Kids [${Array.from({ length: count }, (_, index) => `${firstPage + index * 2} 0 R`).join(' ')}] >>`;

  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return place;
  });
  const end = file.length;
  const entries = places.map((place) => `${String(place).padStart(10, '0')} 00000 n \n`).join('');
  return `${file}xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${entries}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${end}\n%%EOF\n`;
}

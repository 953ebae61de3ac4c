/*
 * Writes a PDF by hand, without a library. Small helpers return drawing commands as text, and the
 * last function wraps them in numbered objects and adds the table of their positions. Positions
 * are counted in characters but must be right in bytes, which holds because the result is encoded
 * as latin1, with one byte for each character. Coordinates are in points and start at the bottom
 * left of the page.
 */
import type { VehicleSeed } from './seed/vehicles.ts';

/** A vehicle document as a PDF with one page. Its text says that it is a sample. */
export const crlvPdf = (
  { licensePlate, renavam, brand, model, color, fuel, uf, modelYear }: VehicleSeed,
  year: number,
) =>
  onePage([
    box(40, 752, 515, 50, '0.09 0.27 0.42'),
    text(56, 771, 16, `CRLV DIGITAL ${year}`, '1 1 1'),
    text(400, 771, 10, 'EXEMPLO SEM VALOR', '1 1 1'),
    ...[
      ['PLACA', licensePlate],
      ['RENAVAM', renavam],
      ['EXERCÍCIO', String(year)],
      ['MARCA / MODELO', `${brand}/${model}`],
      ['ANO DO MODELO', String(modelYear)],
      ['COR', color],
      ['COMBUSTÍVEL', fuel],
      ['UF', uf],
    ].flatMap(([label = '', value = ''], index) => [
      text(56, 716 - index * 44, 8, label, '0.4 0.4 0.4'),
      text(56, 700 - index * 44, 14, value, '0 0 0'),
    ]),
    ...code(licensePlate.concat(String(year))),
  ]);

const box = (x: number, y: number, width: number, height: number, color: string) =>
  `${color} rg ${x} ${y} ${width} ${height} re f`;

/**
 * Parentheses delimit a PDF string and the backslash escapes, so all three get a backslash in
 * front: A(B) becomes A\(B\). Otherwise such a value would end the string early.
 */
const text = (x: number, y: number, size: number, content: string, color: string) =>
  `${color} rg BT /F1 ${size} Tf ${x} ${y} Td (${content.replaceAll(/[\\()]/g, String.raw`\$&`)}) Tj ET`;

const CELLS = 21;

/** Looks like the code that the police scan, but contains nothing. */
const code = (seed: string) => {
  // The seed must not be empty, as the remainder below divides by its length. The year at its end
  // ensures that.
  const letters = [...seed].map((letter) => letter.charCodeAt(0));
  return Array.from({ length: CELLS * CELLS }, (_, cell) => {
    // The pattern depends only on the seed, so the same plate and year look the same each time.
    // For a first letter A, cell 0 gives 65 * 7 = 455, the remainder is 0, and the cell is dark.
    const isDark = (letters[cell % letters.length]! * (cell + 7)) % 5 < 2;
    return isDark ? box(360 + (cell % CELLS) * 8, 540 + Math.floor(cell / CELLS) * 8, 8, 8, '0 0 0') : '';
  }).filter(Boolean);
};

const onePage = (lines: string[]) => {
  const content = lines.join('\n');
  // An object's number is its place in this list plus one, and references such as "4 0 R" use that
  // number. Whoever moves an object must change the references too.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica-Bold /Encoding /WinAnsiEncoding >>',
  ].map((object, index) => `${index + 1} 0 obj\n${object}\nendobj\n`);

  const header = '%PDF-1.4\n';
  // Each object starts after the header and all objects before it. The header has 9 characters, so
  // the first object starts at 9.
  const starts = objects.map((_, index) => header.length + objects.slice(0, index).join('').length);
  // Each entry must be exactly 20 bytes long, so the zeros and the space before the line break
  // matter.
  const table = starts.map((start) => `${String(start).padStart(10, '0')} 00000 n \n`).join('');
  const body = header + objects.join('');
  // Counts the free entry with number 0 as well: five objects give 6.
  const size = objects.length + 1;
  return new Uint8Array(
    Buffer.from(
      `${body}xref\n0 ${size}\n0000000000 65535 f \n${table}trailer << /Size ${size} /Root 1 0 R >>\nstartxref\n${body.length}\n%%EOF`,
      'latin1',
    ),
  );
};

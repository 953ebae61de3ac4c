/*
 * Checks the text, label and date that statusCrlv picks for a document, with one table for the
 * usual cases and one test for missing data.
 */
import { statusCrlv } from './statusCrlv';

/**
 * In the first row, the document of 2023 is older than the paid year 2024, so an update is
 * offered. Its date takes "9 jan" from dueDate and the year 2023 + 1.
 */
const known = { plate: 'ABC1D23', lastLicensePaid: 2024, dueDate: '9 jan 2027', isAvailable: true };

it.each([
  ['HAS_OVERDUE', 2023, 'ABC1D23', 'Atualizar documento', 'Expirado em', '9 jan 2024'],
  ['HAS_OVERDUE', 2024, 'ABC1D23', 'Expirado', 'Expirado em', '9 jan 2025'],
  ['HAS_OVERDUE', 2023, 'OUT0A00', 'Expirado', undefined, undefined],
  ['UP_TO_DATE', 2023, 'ABC1D23', 'Atualização disponível', 'Válido até', '9 jan 2024'],
  ['UP_TO_DATE', 2024, 'ABC1D23', 'Em dia', 'Válido até', '9 jan 2025'],
  ['UP_TO_DATE', 2023, 'OUT0A00', 'Em dia', undefined, undefined],
  ['PROCESSING', 2023, 'ABC1D23', 'Em processamento', undefined, undefined],
])('a document %s of %i for %s is told as "%s"', (status, year, plate, text, label, date) => {
  const look = statusCrlv({ ...known, crlvs: [{ status, year, plate } as never] });
  expect([look?.text, look?.crlvDueDateLabel, look?.crlvDueDate]).toEqual([text, label, date]);
});

it('offers no update that the app can’t issue, and tells no date that the service doesn’t give', () => {
  const crlvs = [{ status: 'HAS_OVERDUE', year: 2023, plate: 'ABC1D23' }] as never;
  expect(statusCrlv({ ...known, crlvs, dueDate: '', isAvailable: false })).toEqual(
    expect.objectContaining({ text: 'Expirado' }),
  );
  // Splitting an empty dueDate yields no month, so the date fields are left out altogether.
  expect(statusCrlv({ ...known, crlvs, dueDate: '' })).not.toHaveProperty('crlvDueDate');
});

import type { ReactNode } from 'react';

import { Box, Typography } from '@/design-system';
import { dateTimeFormatter, toDay } from '@/utils/dates';

/** What belongs to one day, in a list of days. */
export const DayGroup = ({ day, children }: { day: string; children: ReactNode }) => (
  <Box mb="24px">
    <Typography type="body2" role="heading" color="neutral_dark" mb="16px">
      {day}
    </Typography>
    {children}
  </Box>
);

/** Days in the order of their first entry, as "05 de março de 2024". */
export const groupByDay = <Entry,>(entries: Entry[], momentOf: (entry: Entry) => string | undefined) => {
  const days = new Map<string, Entry[]>();
  for (const entry of entries) {
    const moment = toDay(momentOf(entry) ?? '');
    const day = Number.isNaN(moment.getTime()) ? 'Sem data' : writeOut(moment);
    days.set(day, [...(days.get(day) ?? []), entry]);
  }
  return [...days].map(([day, list]) => ({ day, entries: list }));
};

/** The platform would write the same, but takes a slow phone a fifth of a second for the first date. */
const writeOut = (day: Date) =>
  `${dateTimeFormatter(day, 'dd')} de ${MONTHS[day.getMonth()]} de ${dateTimeFormatter(day, 'yyyy')}`;

const MONTHS = [
  'janeiro',
  'fevereiro',
  'março',
  'abril',
  'maio',
  'junho',
  'julho',
  'agosto',
  'setembro',
  'outubro',
  'novembro',
  'dezembro',
];

import type { ReactNode } from 'react';

import { Box, Typography } from '@/design-system';
import { dateTimeFormatter, toDay } from '@/utils/dates';

/** The entries of one day, in a list of days. */
export const DayGroup = ({ day, children }: { day: string; children: ReactNode }) => (
  <Box mb="24px">
    <Typography type="body2" role="heading" color="neutral_dark" mb="16px">
      {day}
    </Typography>
    {children}
  </Box>
);

/** Groups entries by day, such as "05 de março de 2024". The days are in the order of their first entries. */
export const groupByDay = <Entry,>(entries: Entry[], momentOf: (entry: Entry) => string | undefined) => {
  const days = new Map<string, Entry[]>();
  for (const entry of entries) {
    const moment = toDay(momentOf(entry) ?? '');
    const day = Number.isNaN(moment.getTime()) ? 'Sem data' : writeOut(moment);
    days.set(day, [...(days.get(day) ?? []), entry]);
  }
  return [...days].map(([day, list]) => ({ day, entries: list }));
};

/** The platform could write the same text. But on a slow phone, its first date takes a fifth of a second. */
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

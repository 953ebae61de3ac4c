import { defaultDropDownItem, type DropdownItem } from '@/utils/dropdownItem';

/** How long the person has had their present work. */
export const numberMonthsWorked: DropdownItem[] = [
  ...defaultDropDownItem('Escolha uma opção'),
  { label: 'Menos que 6 meses', value: 'LOWER_THAN_SIX_MONTHS' },
  { label: 'Entre 6 meses e 1 ano', value: 'BETWEEN_SIX_MONTHS_AND_ONE_YEAR' },
  { label: 'Entre 1 e 2 anos', value: 'BETWEEN_ONE_AND_TWO_YEARS' },
  { label: 'Entre 2 e 3 anos', value: 'BETWEEN_TWO_AND_THREE_YEARS' },
  { label: 'Entre 3 e 4 anos', value: 'BETWEEN_THREE_AND_FOUR_YEARS' },
  { label: 'Entre 4 e 5 anos', value: 'BETWEEN_FOUR_AND_FIVE_YEARS' },
  { label: 'Entre 5 e 10 anos', value: 'BETWEEN_FIVE_AND_TEN_YEARS' },
  { label: 'Mais de 10 anos', value: 'MORE_THAN_TEN_YEARS' },
];

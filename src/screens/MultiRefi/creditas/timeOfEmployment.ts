/** How long the person has had their present work. The keys are Creditas's names. */
export const mapTimeOfEmployment: Record<string, string> = {
  BETWEEN_FIVE_AND_TEN_YEARS: 'Entre 5 e 10 anos',
  BETWEEN_FOUR_AND_FIVE_YEARS: 'Entre 4 e 5 anos',
  BETWEEN_ONE_AND_TWO_YEARS: 'Entre 1 e 2 anos',
  BETWEEN_SIX_MONTHS_AND_ONE_YEAR: 'Entre 6 meses e 1 ano',
  BETWEEN_THREE_AND_FOUR_YEARS: 'Entre 3 e 4 anos',
  BETWEEN_TWO_AND_THREE_YEARS: 'Entre 2 e 3 anos',
  MORE_THAN_TEN_YEARS: 'Mais de 10 anos',
};

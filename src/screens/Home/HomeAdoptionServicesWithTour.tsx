/** Loans, insurance and assistance that the person can have. Still to be built. */
export const HomeAdoptionServicesWithTour = () => null;

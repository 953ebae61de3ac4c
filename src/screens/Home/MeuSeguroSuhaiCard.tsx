/** The vehicle's insurance. Still to be built. */
export const MeuSeguroSuhaiCard = () => null;

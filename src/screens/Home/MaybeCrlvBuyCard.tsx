/** Offers the digital vehicle document. Still to be built. */
export const MaybeCrlvBuyCard = () => null;

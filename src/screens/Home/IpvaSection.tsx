/** The IPVA's instalments. Still to be built. */
export const IpvaSection = () => null;

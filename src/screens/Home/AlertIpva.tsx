/** Says over Home that the IPVA can be paid. Still to be built. */
export const AlertIpva = () => null;

export const Null = () => null;

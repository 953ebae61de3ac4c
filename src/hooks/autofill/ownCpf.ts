import { store } from '@/store/store';

/** The CPF of the person who is signed in. Without a licence the app may not know it, then it is an empty text. */
export const getOwnCpf = () => {
  const { user, driverLicense } = store.getState();
  return user.user.cpf || driverLicense.cpf || '';
};

import { getUserPermissions } from '@/store/permissions/permissions';
import { store } from '@/store/store';

/** What somebody has allowed with a selfie: the driver's licence shows by it. */
export const loadPermissions = async () => {
  if (store.getState().user.user.phone) await store.dispatch(getUserPermissions({ useCase: 'INITIAL_SCREEN' }));
};

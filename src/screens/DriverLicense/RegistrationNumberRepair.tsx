/*
 * Lets the person type the registration number after the service has refused a licence for lack of
 * it, and then asks for the licence again. The refusal passed in supplies the state, the CPF and
 * the texts of the screen, while a failure of the new try is kept apart and shows at the field.
 * Success leads to the home screen; a failure leaves the number in place for a correction.
 */
import { useState } from 'react';

import { type DriversLicenseError, isAppOutOfDate, readLicenseError } from '@/api/driversLicense/driverLicenseRecord';
import { getTransactionId } from '@/api/tracing/tracing';
import { customNumberInput } from '@/components/driversLicense/licenseFields';
import { LicenseLoader, useLicenseLoader } from '@/components/driversLicense/LicenseLoader';
import { failureText } from '@/components/feedback/failureText';
import { KeyboardFrame } from '@/components/layout/KeyboardFrame';
import { Fallback } from '@/design-system';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { openStorePage } from '@/platform/storePage';
import { fetchDriverLicense } from '@/store/driverLicense/actions';
import { useAppDispatch } from '@/store/hooks';

const FIELD = 'Nº de Registro da CNH';
const LENGTH = 11;

type RegistrationNumberRepairProps = { error: DriversLicenseError; image?: string };

/** Asks for the number that the service needs to find the licence. The typed number stays until the service accepts it. */
export const RegistrationNumberRepair = ({ error, image }: RegistrationNumberRepairProps) => {
  const dispatch = useAppDispatch();
  const openHome = useOpenHome();
  // An object with one key rather than a string, because the number input gets the whole data
  // object and its setter and finds its value by the key.
  const [data, setValue] = useState({ registrationNumber: '' });
  const [failure, setFailure] = useState<unknown>();
  const loader = useLicenseLoader();
  const { state = '', cpf = '', modal } = error.data ?? {};
  const { registrationNumber } = data;
  // Belongs to the latest try, not to the error in the props. The title and body therefore stay
  // the same while the message at the field changes.
  const refusal = readLicenseError(failure);

  const send = async () => {
    // The same number goes out under two names, cnh and registrationNumber.
    const setup = { state, cpf, cnh: registrationNumber, registrationNumber };
    const tracing = { useCase: 'DEFAULT', transactionId: getTransactionId() } as const;
    try {
      // The home screen opens only after the request has succeeded; a rejection skips that line
      // and lands in the catch.
      await loader.run(() => dispatch(fetchDriverLicense(state, setup, tracing)));
      openHome();
    } catch (rejection) {
      setFailure(rejection);
    }
  };

  return (
    <KeyboardFrame>
      <Fallback
        text={{ align: 'center', title: modal?.title ?? '', body: modal?.subTitleDrawer ?? '' }}
        image={image}
        field={{
          title: FIELD,
          component: customNumberInput(
            {
              key: 'registrationNumber',
              data,
              setValue,
              error: { registrationNumber: Boolean(failure) },
              // Drops the whole failure, because the red mark, the message and the button's choice
              // between the store and a new try are all derived from it.
              setError: () => setFailure(undefined),
              errorMsg: failure ? (refusal?.data?.modal?.subTitleDrawer ?? failureText(failure)) : undefined,
              placeholder: '',
              label: FIELD,
            },
            LENGTH,
          ),
        }}
        button={{
          text: modal?.buttonText || 'Atualizar',
          enabled: registrationNumber.length === LENGTH && !loader.isRunning,
          // The service uses the same error for a version that is too old.
          onPress: isAppOutOfDate(refusal) ? openStorePage : send,
        }}
      />
      <LicenseLoader progress={loader.progress} onRequestClose={loader.rest} />
    </KeyboardFrame>
  );
};

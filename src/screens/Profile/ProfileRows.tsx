import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, use, useEffect, useState } from 'react';

import { InfoCard } from '@/components/cards/InfoCard';
import { DriverLicenseDeleteDrawer } from '@/components/driversLicense/DriverLicenseDeleteDrawer';
import { useRemoveLicense } from '@/components/driversLicense/useRemoveLicense';
import { LatePart } from '@/components/layout/LatePart';
import { Loader } from '@/components/loaders/Loader';
import type { ModalProfileTitle } from '@/components/profile/ModalProfile';
import { HandlingContext } from '@/components/tour/TourScrollView';
import { appConfig } from '@/config/appConfig';
import { useAppVersion } from '@/hooks/config/useAppVersion';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { useUser } from '@/hooks/user/useUser';
import { getFirstName } from '@/utils/names';

import { DeleteAccountModal } from './DeleteAccountModal';
import { NewsSwitch } from './NewsSwitch';
import { UpdateAppDrawer } from './UpdateAppDrawer';

type ProfileRowsProps = { openModal: (title: ModalProfileTitle, field: string) => void };

export const ProfileRows = ({ openModal }: ProfileRowsProps) => {
  const navigation = useNavigation();
  const { user, isLoadingUserWithoutDebits } = useUser().data;
  const license = useDriverLicense().data;
  const isUpdateAvailable = useAppVersion().data?.newVersionAvailable;
  const { removeLicense, isRemoving } = useRemoveLicense('Tela de perfil');
  const [question, setQuestion] = useState<'license' | 'update' | 'account'>();
  const close = () => setQuestion(undefined);

  const licenseNumber = isLoadingUserWithoutDebits ? undefined : readNumber(license);
  const hasCpf = !isLoadingUserWithoutDebits && Boolean(license.cpf);

  return (
    <>
      <InfoCard
        first="Dados da Conta"
        title="Nome"
        info={getFirstName(user.name)}
        tipText={user.name ? undefined : 'Cadastrar'}
        action
        onPress={() => openModal('Alterar Nome', 'Nome')}
      />
      <InfoCard
        title="E-mail"
        info={user.email}
        tipText={user.email ? undefined : 'Cadastrar'}
        action
        onPress={() => openModal('Alterar E-mail', 'E-mail')}
      />
      <InfoCard title="Celular" info={formatPhone(user.phone)} />
      <LicenseRow
        isSeen={Boolean(licenseNumber)}
        title="CNH"
        info={licenseNumber ?? ''}
        action
        onPress={() => setQuestion('license')}
      />
      <LicenseRow isSeen={hasCpf} title="CPF" info={user.cpf} />

      <InfoCard
        first="Pagamentos"
        title="Formas de pagamentos"
        action
        onPress={() => navigation.navigate('PaymentMethodsScreen')}
      />

      <NewsSwitch />
      <LicenseRow
        isSeen={Boolean(licenseNumber)}
        title="Compartilhamento de dados"
        action
        onPress={() => navigation.navigate('Consent')}
      />
      {DOCUMENTS.map(({ title, field = title, modal }) => (
        <InfoCard key={title} title={title} action onPress={() => openModal(modal, field)} />
      ))}
      <InfoCard title="Excluir minha conta" action onPress={() => setQuestion('account')} />
      <InfoCard
        title={VERSION}
        tipText={isUpdateAvailable ? 'Atualização disponível' : undefined}
        action={isUpdateAvailable}
        onPress={isUpdateAvailable ? () => setQuestion('update') : undefined}
      />

      <DriverLicenseDeleteDrawer
        isVisible={question === 'license'}
        onButtonPress={(isSure) => {
          close();
          if (isSure) void removeLicense();
        }}
      />
      <UpdateAppDrawer isVisible={question === 'update'} handleCloseDrawer={close} />
      <DeleteAccountModal
        isVisible={question === 'account'}
        handlePressFirstButton={() => {
          close();
          navigation.navigate('DeleteAccount');
        }}
        handlePressSecondButton={close}
      />
      <Loader visible={isRemoving} />
    </>
  );
};

/**
 * A row that comes with the driver's licence. If that is late, the row finds its room. If none comes, the room closes, unless
 * the person has touched the page.
 */
const LicenseRow = ({ isSeen, ...row }: ComponentProps<typeof InfoCard> & { isSeen: boolean }) => {
  const { isLoading } = useDriverLicense();
  const handling = use(HandlingContext);
  const [hasRoom, setRoom] = useState(isLoading);
  useEffect(() => {
    if (isLoading || isSeen) return undefined;
    const timer = setTimeout(() => handling.current.isTouched || setRoom(false));
    return () => clearTimeout(timer);
  }, [isLoading, isSeen, handling]);
  return isSeen || hasRoom ? (
    <LatePart isSeen={isSeen}>
      <InfoCard {...row} />
    </LatePart>
  ) : null;
};

const DOCUMENTS: { title: string; field?: string; modal: ModalProfileTitle }[] = [
  { title: 'Política de Privacidade', modal: 'POLÍTICA DE PRIVACIDADE' },
  { title: 'Termos e condições de uso', field: 'Termos e Condições', modal: 'TERMOS E CONDIÇÕES' },
  { title: 'Termos de consentimento', modal: 'TERMO DE CONSENTIMENTO' },
];

const VERSION = `Versão: ${appConfig.appVersion}-${appConfig.env.charAt(0)}`;

/** If the service sends only one character, it has no number. */
const readNumber = ({ number = '', registrationNumber }: ReturnType<typeof useDriverLicense>['data']) =>
  number.length > 1 ? number : registrationNumber;

const formatPhone = (phone?: string) => (phone ? `(${phone.slice(0, 2)}) ${phone.slice(2, 11)}` : '');

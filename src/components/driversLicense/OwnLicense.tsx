import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { Loading } from '@/components/feedback/Loading';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';

/**
 * Shows the licence's data only to its confirmed holder, and only while they share these data. A link may open such a
 * screen too.
 */
export const OwnLicense = ({ children }: { children: ReactNode }) => {
  const navigation = useNavigation();
  const { isOpen, isLoading, isMissing, refetch } = useDriverLicense();

  if (isOpen) return children;
  if (isLoading) return <Loading />;
  if (isMissing) return <LicenseUnreachable retry={refetch} />;
  return (
    <ScreenMessage
      title="Ainda não dá para ver isto"
      text="Para ver estes dados, a sua CNH precisa estar cadastrada, autenticada e compartilhada com o Tarvio."
      action="Ir para Minha CNH"
      onPress={() => navigation.navigate('TabOutlet', { screen: 'DriverLicenseV2' }, { pop: true })}
    />
  );
};

export const LicenseUnreachable = ({ retry }: { retry: () => unknown }) => (
  <ScreenMessage
    title="Não conseguimos buscar sua CNH"
    text="Confira sua conexão e tente de novo em instantes."
    action="Tentar de novo"
    onPress={() => void retry()}
  />
);

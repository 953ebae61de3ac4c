import { type ReactNode, useEffect } from 'react';

import { logEvent } from '@/analytics/analytics';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, Typography } from '@/design-system';

/** Replaces the list if it couldn't be loaded. */
export const ErrorScreen = ({ handlePressButton }: { handlePressButton: () => void }) => {
  useEffect(() => logEvent('VISUALIZOU_TELA_DE_ERRO_CENTRAL_DE_AVISOS'), []);
  return (
    <Page
      title="Ops! Algo deu errado..."
      text={'Não foi possível carregar os seu avisos no momento.\n Você pode tentar novamente mais tarde.'}
    >
      <Button contained text="Tentar novamente" icon="Atualizar" onPress={handlePressButton} />
    </Page>
  );
};

export const EmptyList = () => (
  <Page title="Nenhum Aviso" text="Quando você tiver um aviso no aplicativo, ele vai aparecer aqui." />
);

const Page = ({ title, text, children }: { title: string; text: string; children?: ReactNode }) => (
  <Box flex={1} justifyContent="center" p="24px" style={{ gap: 24 }}>
    <Box alignItems="center">
      <RemotePicture path="img/img-sem-notificacoes.png" width={140} height={170} />
    </Box>
    <Typography type="subtitle1" align="center" role="heading">
      {title}
    </Typography>
    <Typography align="center">{text}</Typography>
    {children}
  </Box>
);

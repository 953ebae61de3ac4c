import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { RefiSendDocumentsCard } from '@/components/loans/documentCards';
import { StepCard } from '@/components/orders/StepCard';
import { Box, Button, Card, Disclaimer, Drawer, Icons, Row, ShapeIcon, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { useNavigationMultiRefi } from '@/hooks/loans/useSimulation';
import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';

import { simLinks } from '../links';
import { useSimNavigation } from '../routes';

/** One card for each step of a proposal. It says what SIM needs now, and opens that step. */

export const SimSendDocumentsCard = () => {
  const navigation = useSimNavigation();
  return (
    <RefiSendDocumentsCard
      documentsLabels={['• Documento de identificação pessoal', '• Documento do veículo (CRLV)']}
      onPress={() => navigation.navigate('SimPickDocuments')}
    />
  );
};

export const SimVistoriaCard = () => {
  const navigation = useSimNavigation();
  return (
    <RefiSendDocumentsCard
      icon="Foto"
      title="Envio de fotos do veículo"
      subTitle="Tire e envie as seguintes fotos do veículo: "
      documentsLabels={['• Foto do motor do veículo', '• Foto da traseira do veículo']}
      onPress={() => navigation.navigate('SimTakePicturesVehicle')}
    />
  );
};

export const SimAssinaturaDeContratoCard = () => {
  const navigation = useSimNavigation();
  return (
    <RefiSendDocumentsCard
      icon="Foto"
      title="Assinatura do contrato"
      subTitle="Agora, só falta assinar o contrato com uma selfie para comprovar sua identidade. <b>Continue para ver um resumo do contrato e enviar a foto.</b>"
      documentsLabels={[]}
      buttonText="Continuar para assinatura"
      onPress={() => navigation.navigate('SimAssinaturaDeContrato')}
    />
  );
};

export const SimAnaliseDoCreditoCard = () => (
  <Disclaimer
    color="INFO"
    type="secondary"
    iconName="Info"
    textEnhanced="Sua proposta de empréstimo está sendo analisada pelo Empréstimo SIM. <b>Quando estiver pronto, te avisamos por aqui!</b>"
  />
);

export const SimApprovedCards = () => (
  <Box style={{ gap: 24 }}>
    <Disclaimer
      color="GREEN"
      type="secondary"
      iconName="Acerto"
      textEnhanced={
        '<b>Seu empréstimo foi aprovado! Agora é só esperar o recebimento do dinheiro.</b>\n' +
        'O valor será depositado em até 3 dias úteis.'
      }
    />
    <SimBaixeOAppDoEmprestimoSim />
  </Box>
);

const DOWNLOAD = 'Baixar app do SIM';

const openSimApp = () => {
  sendEvent('EMPRESTIMO_CLICOU_BAIXAR_APP_SIM');
  openAddress(simLinks.app).catch((error) => reportError('Erro ao abrir a loja de aplicativos', error));
};

export const SimBaixeOAppDoEmprestimoSim = () => (
  <AppCard icon="Smartphone">
    {'<b>Agora é só baixar o aplicativo SIM e criar uma conta com o seu CPF</b> ' +
      'para continuar o seu pedido de empréstimo.'}
  </AppCard>
);

/** The person has to send some photos again, which is only possible in SIM's own app. A drawer also says so once. */
export const SimReenvieAlgumasFotos = () => {
  const [isOpen, setOpen] = useState(true);
  const close = () => setOpen(false);
  const title = 'Você vai precisar reenviar algumas fotos';
  return (
    <>
      <Drawer isVisible={isOpen} handleCloseDrawer={close} aria-label={title}>
        <Box pb="16px" style={{ gap: 16 }}>
          <Typography type="subtitle1" weight={600} role="heading">
            {title}
          </Typography>
          <StepCard
            icon="Info"
            title="Reenvie algumas fotos"
            subTitle="Baixe o aplicativo SIM e crie conta com o seu CPF para reenviar as fotos e continuar com o processo de empréstimo."
          />
          <Button contained text={DOWNLOAD} onPress={openSimApp} />
          <Button text="Lembrar mais tarde" onPress={close} />
        </Box>
      </Drawer>
      <AppCard icon="Alerta">
        {'<b>Você vai precisar reenviar algumas fotos, para continuar seu processo de empréstimo.</b>\n' +
          '<b>Baixe o aplicativo SIM e crie conta com o seu CPF</b> para enviar as fotos novamente.'}
      </AppCard>
    </>
  );
};

const AppCard = ({ icon, children }: { icon: 'Smartphone' | 'Alerta'; children: string }) => (
  <StepCard icon={icon} title="Baixe o app do Empréstimo SIM" buttonText={DOWNLOAD} onPressButton={openSimApp}>
    <TypographyEnhanced color="neutral_dark">{children}</TypographyEnhanced>
  </StepCard>
);

export const SimNegadoCard = () => (
  <Box style={{ gap: 16 }}>
    <Disclaimer
      color="RED"
      type="secondary"
      iconName="Erro"
      text="Infelizmente, seu empréstimo foi recusado pela Empréstimos SIM."
    />
    <VejaOutrasOpcoesCard />
  </Box>
);

const VejaOutrasOpcoesCard = () => {
  const title = 'Veja outras opções';
  return (
    <TouchArea aria-label={title} onPress={useNavigationMultiRefi()}>
      <Card>
        <Row alignItems="center" style={{ gap: 16 }}>
          <Box flex={1} style={{ gap: 8 }}>
            <Row alignItems="center" style={{ gap: 8 }}>
              <ShapeIcon icon="Go" width={32} height={32} background="#FFD500" iconColor="#004E87" />
              <Typography type="button">{title}</Typography>
            </Row>
            <Typography type="caption">Separamos outras opções de empréstimo para você.</Typography>
          </Box>
          <Icons icon="SetaDireita" />
        </Row>
      </Card>
    </TouchArea>
  );
};

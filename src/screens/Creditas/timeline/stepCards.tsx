import { sendEvent } from '@/analytics/analytics';
import { sendEventClicouBaixarAppCreditas, sendEventClicouIrParaEmail } from '@/analytics/funnels/creditas';
import { openChatWithText } from '@/components/help/openChatWithText';
import { RefiSendDocumentsCard } from '@/components/loans/documentCards';
import { StepCard } from '@/components/orders/StepCard';
import { showToast } from '@/components/toast/showToast';
import { Box, colors, Icons, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { useUser } from '@/hooks/user/useUser';
import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';
import { openMailbox } from '@/platform/openMailbox';

import { creditasLinks } from '../links';
import { useCreditasNavigation } from '../routes';

/** One card for each step of a loan. It says what Creditas needs now, and opens that step. */

/** The person takes the photos on the lender's own page. The proposal has its address only during this step. */
export const CollateralInspectionCard = ({ collateralInspectionLink: link }: { collateralInspectionLink?: string }) => {
  if (!link) return null;

  const open = () => {
    openAddress(link, ['https:']).catch((error) => {
      reportError('Erro ao abrir a vistoria da Creditas', error);
      showToast('error', 'Não conseguimos abrir a página da vistoria. Fale com a Creditas.');
    });
    sendEvent('CLICOU_EM_TIRAR_FOTOS_DO_CARRO', { PARCEIRO: 'Creditas' });
  };

  return (
    <StepCard
      icon="Foto"
      title="Envio de fotos do veículo"
      subTitle="<b>Tire e envie 3 fotos</b> do seu veículo para continuar a contratação."
      buttonText="Tirar fotos"
      onPressButton={open}
    />
  );
};

export const SendDocumentsCard = () => {
  const navigation = useCreditasNavigation();
  return (
    <RefiSendDocumentsCard
      documentsLabels={['• Documento de identificação', '• Comprovante de residência', '• Comprovante de renda']}
      onPress={() => navigation.navigate('RefiLoanPickDocuments')}
    />
  );
};

export const RefiOpenEmail = () => {
  const { email } = useUser().data.user;

  const open = () => {
    sendEventClicouIrParaEmail();
    openMailbox().catch((error) => reportError('Erro ao abrir o e-mail', error));
  };

  return (
    <StepCard
      icon="Editar"
      title="Assinatura digital do contrato"
      subTitle={
        `O contrato foi enviado para o ${email ? `e-mail\n<b>${email}</b>` : 'seu e-mail'}. ` +
        'Siga as instruções para fazer a assinatura digital e continuar a contratação.'
      }
      buttonText="Ir para e-mail"
      onPressButton={open}
    />
  );
};

export const RefiWaitMoneyCard = () => (
  <TouchArea
    aria-label="Agora é só esperar o recebimento do dinheiro. Falar com a Creditas"
    onPress={() => openChatWithText(creditasLinks.chat)}
  >
    <Box bg={colors.status_info_light} borderRadius="16px" p="16px" style={{ gap: 8 }}>
      <Icons icon="Info" fill={colors.status_info} />
      <TypographyEnhanced color="status_info">
        {'<b>Agora é só esperar o recebimento do dinheiro.</b> Qualquer dúvida, entre em contato com a Creditas.'}
      </TypographyEnhanced>
      <Row alignItems="center" justifyContent="flex-end" style={{ gap: 8 }}>
        <Typography weight={700} color="status_info">
          Falar com a Creditas
        </Typography>
        <Icons icon="Whatsapp" fill={colors.status_info} />
      </Row>
    </Box>
  </TouchArea>
);

export const DownloadCreditasCard = () => {
  const open = () => {
    sendEventClicouBaixarAppCreditas();
    openAddress(creditasLinks.app).catch((error) => reportError('Erro ao abrir a loja de aplicativos', error));
  };
  return (
    <StepCard
      icon="Smartphone"
      title="Baixe o app da Creditas"
      subTitle="Agora é só baixar o aplicativo da Creditas, para acompanhar e pagar as parcelas."
      buttonText="Baixar app da Creditas"
      onPressButton={open}
    />
  );
};

export const DropoutPostOrder = () => {
  const open = () => {
    sendEvent('CLICOU_NO_BOTAO_FALAR_COM_A_CREDITAS', { STATUS_PEDIDO: 'DROPOUT' });
    openChatWithText(creditasLinks.chat, 'Olá, gostaria de continuar meu pedido de empréstimo.');
  };
  return (
    <StepCard
      icon="Dinheiro"
      title="Continuar pedido de empréstimo"
      subTitle="Seu pedido de empréstimo está pausado. <b>Siga as instruções para continuar o pedido da etapa em que parou.</b>"
      buttonText="Quero continuar"
      onPressButton={open}
    />
  );
};

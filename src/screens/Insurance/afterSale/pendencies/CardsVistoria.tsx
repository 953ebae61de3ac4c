import { sendEvent } from '@/analytics/analytics';
import type { Insurance } from '@/api/insurance/insurance';
import { openOutside } from '@/components/help/openOutside';
import { StepCard } from '@/components/orders/StepCard';
import { Disclaimer } from '@/design-system';

/** The insurer needs to inspect the vehicle. */
export const CardsVistoria = ({ pendency, collateralInspectionLink: link }: Insurance) => {
  const isAnalysed = pendency === 'SUHAI_VISTORIA_EM_ANDAMENTO';
  const send = () => {
    sendEvent('SUHAI_CLICOU_ENVIAR_FOTOS');
    openOutside(link);
  };
  return link && !isAnalysed ? (
    <StepCard
      {...look}
      subTitle="Siga as instruções e envie as fotos do seu veículo para continuar a contratação."
      buttonText="Enviar fotos"
      onPressButton={send}
    />
  ) : (
    <StepCard {...look}>
      <Disclaimer type="secondary" color="INFO" iconName="Relogio" textEnhanced={isAnalysed ? ANALYSED : NO_LINK} />
    </StepCard>
  );
};

const look = { icon: 'Foto', title: 'Envio de fotos do veículo' } as const;

const ANALYSED = 'A seguradora está analisando as suas fotos. <b>Te avisamos assim que terminar!</b>';
const NO_LINK =
  'Estamos criando um link para você enviar as fotos por aqui. Isso pode levar até 24h. <b>Te avisamos assim que estiver disponível!</b>';

import { sendEvent } from '@/analytics/analytics';
import type { Insurance } from '@/api/insurance/insurance';
import { openOutside } from '@/components/help/openOutside';
import { StepCard } from '@/components/orders/StepCard';
import { Disclaimer } from '@/design-system';

/** The insurer needs a tracker in the vehicle. */
export const CardsRastreador = ({ pendency, trackerScheduleLink: link }: Insurance) => {
  if (pendency === 'SUHAI_RASTREADOR') {
    return (
      <StepCard {...look}>
        <Disclaimer type="secondary" color="GREEN" iconName="Acerto" textEnhanced={SCHEDULED} />
      </StepCard>
    );
  }
  if (pendency === 'SUHAI_RASTREADOR_REAGENDAMENTO') {
    const scheduleAgain = () => {
      sendEvent('SUHAI_CLICOU_REAGENDAR_INSTALACAO');
      openOutside(link);
    };
    return (
      <StepCard {...look} buttonText={link && 'Reagendar instalação'} onPressButton={scheduleAgain}>
        <Disclaimer type="secondary" color="ALERT" iconName="Warning" textEnhanced={MISSED} />
      </StepCard>
    );
  }
  const schedule = () => {
    sendEvent('SUHAI_CLICOU_AGENDAR_INSTALACAO');
    openOutside(link);
  };
  return link ? (
    <StepCard {...look} subTitle={TO_SCHEDULE} buttonText="Agendar instalação" onPressButton={schedule} />
  ) : (
    <StepCard {...look}>
      <Disclaimer type="secondary" color="INFO" iconName="Relogio" textEnhanced={NO_LINK} />
    </StepCard>
  );
};

const look = { icon: 'EscudoMais', title: 'Instalação do rastreador' } as const;

const NO_LINK =
  'Em breve será possível agendar a instalação do rastreador. <b>Te avisamos assim que estiver disponível!</b>';
const TO_SCHEDULE =
  'A seguradora precisa que seu veículo possua um rastreador. Siga as instruções e agende a instalação para continuar a contratação.';
const SCHEDULED = '<b>A instalação do rastreador foi agendada.</b> Atente-se ao dia e horário escolhido.';
const MISSED =
  '<b>Você perdeu a data agendada.</b> Reagende a instalação do rastreador ou seu pedido de contratação do seguro será cancelado.';

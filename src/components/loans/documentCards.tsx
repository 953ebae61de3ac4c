import type { ComponentProps } from 'react';

import { Disclaimer, type IconName } from '@/design-system';

import { StepCard } from '../orders/StepCard';

type RefiSendDocumentsCardProps = {
  documentsLabels: string[];
  onPress: () => void;
  icon?: IconName;
  title?: string;
  subTitle?: string;
  buttonText?: string;
};

/** Shown while the lender waits for documents. */
export const RefiSendDocumentsCard = ({
  documentsLabels,
  onPress,
  icon = 'Documento',
  title = 'Envio de documentos',
  subTitle = 'Tire as fotos ou tenha esses documentos em formato digital para enviar.',
  buttonText = 'Enviar',
}: RefiSendDocumentsCardProps) => (
  <StepCard {...{ icon, title, subTitle, buttonText }} list={documentsLabels} onPressButton={onPress} />
);

type SentDocumentsCardProps = { color: ComponentProps<typeof Disclaimer>['color']; text: string };

/** Shown once the documents have arrived. The text may have bold words between <b> and </b>. */
export const SentDocumentsCard = ({ color, text }: SentDocumentsCardProps) => (
  <StepCard icon="Documento" title="Envio de documentos">
    <Disclaimer color={color} type="secondary" iconName="Relogio" textEnhanced={text} />
  </StepCard>
);

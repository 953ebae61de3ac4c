import type { ComponentType } from 'react';

import { TourScrollView } from '@/components/tour/TourScrollView';
import { colors, PageHeader } from '@/design-system';

import { Bars } from './Bars';
import { Buttons } from './Buttons';
import { Cards } from './Cards';
import { Controls } from './Controls';
import { Dialogs } from './Dialogs';
import { Drawers } from './Drawers';
import { Forms } from './Forms';
import { Foundations } from './Foundations';
import { Headers } from './Headers';
import { IconSet } from './IconSet';
import { Notices } from './Notices';
import { OlderCards } from './OlderCards';
import { Pieces } from './Pieces';
import { Section } from './Section';
import { Tour } from './Tour';
import { Waiting } from './Waiting';

const sections: Record<string, ComponentType> = {
  'Cores, textos e medidas': Foundations,
  Ícones: IconSet,
  Botões: Buttons,
  'Campos de escolha': Controls,
  Formulários: Forms,
  Avisos: Notices,
  'Cartões e linhas': Cards,
  Gavetas: Drawers,
  Cabeçalhos: Headers,
  'Peças pequenas': Pieces,
  'Barras, botões e quadros das telas': Bars,
  'Cartões das telas antigas': OlderCards,
  Diálogos: Dialogs,
  Esperas: Waiting,
  'Visita guiada': Tour,
};

/**
 * Every component of the design system in all its variants, for people who build screens. Some, such as
 * `DeleteAccountButton`, are used nowhere else. They stay for the same reason as what `src/unused.ts` lists.
 */
export const Gallery = () => (
  <TourScrollView style={{ backgroundColor: colors.neutral_white }} keyboardShouldPersistTaps="handled">
    <PageHeader title="Galeria" theme="dark" leftIcon="Ferramentas" />
    {Object.entries(sections).map(([title, Content]) => (
      <Section key={title} title={title}>
        <Content />
      </Section>
    ))}
  </TourScrollView>
);

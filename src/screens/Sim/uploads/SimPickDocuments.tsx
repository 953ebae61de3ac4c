/*
 * Sets up the document step: ProposalScreen gets the proposal and renders the content, which hands
 * a fixed list of slots to SimUpload. That list decides which cards appear, in which order, and
 * what is sent.
 */
import { ProposalScreen } from '@/components/loans/ProposalScreen';

import type { SimLoan } from '../simClient';
import { SIM_NAMES, type SimSlot, SimUpload } from './SimUpload';

const TITLE = 'Envio de documentos';

/** Sends the identity card and the vehicle's document. */
export const SimPickDocuments = () => (
  <ProposalScreen partner="SIM" headerTitle={TITLE} Content={Documents} needs={SIM_NAMES} />
);

const Documents = ({ proposal }: { proposal: SimLoan }) => (
  <SimUpload proposal={proposal} headerTitle={TITLE} tipo="DOCUMENTOS" slots={SLOTS} />
);

/**
 * Shared by the front and the back of the identity card, so a change here shows in both drawers.
 */
const IDENTITY = [
  'Tire uma <b>foto colorida</b> do documento original.',
  '<b>Evite flash e sombras</b> e não corte nenhuma parte do documento.',
  'Confira se você consegue <b>ler todas as informações</b> na foto.',
];

/**
 * No slot has `photo`, so each opens the file picker, and a chosen file keeps its own name if it
 * has one. A heading covers the slots after it too, which is why the back of the card has none.
 */
const SLOTS: SimSlot[] = [
  {
    type: 'DOC_IDENTIDADE_FRENTE',
    heading: 'Documento de identificação (RG ou CNH)',
    title: 'Frente do documento',
    placeholder: 'img/RG_FRENTE.png',
    drawer: { icon: 'CNH', title: 'Frente do documento', texts: IDENTITY },
  },
  {
    type: 'DOC_IDENTIDADE_VERSO',
    title: 'Verso do documento',
    placeholder: 'img/RG_VERSO.png',
    drawer: { icon: 'CNH', title: 'Verso do documento', texts: IDENTITY },
  },
  {
    type: 'CRLV',
    heading: 'Documento do veículo (CRLV)',
    title: 'Impresso ou digital',
    placeholder: 'img/CRLV_PAPER.png',
    drawer: {
      icon: 'CRLV',
      title: 'Documento do veículo',
      texts: ['Envie o CRLV do veículo. Você pode baixar o documento direto pelo aplicativo do Tarvio.'],
    },
  },
];

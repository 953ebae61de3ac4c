/*
 * Sets up the inspection step: ProposalScreen gets the proposal and renders the content, which
 * hands the photo slots to SimUpload under the status VISTORIA. SimUpload does the taking,
 * checking and sending.
 */
import { ProposalScreen } from '@/components/loans/ProposalScreen';

import type { SimLoan } from '../simClient';
import { SIM_NAMES, type SimSlot, SimUpload } from './SimUpload';

const TITLE = 'Envio de documentos';

/** Photos of the vehicle, taken in the app. */
export const SimTakePicturesVehicle = () => (
  <ProposalScreen partner="SIM" headerTitle={TITLE} Content={Photos} needs={SIM_NAMES} />
);

const Photos = ({ proposal }: { proposal: SimLoan }) => (
  <SimUpload proposal={proposal} headerTitle={TITLE} tipo="VISTORIA" slots={SLOTS} />
);

/**
 * Each slot has `photo`, so it opens the back camera and offers no file picker. `fileName` becomes
 * the start of the sent name, as in foto_motor_<cpf>.jpg, while `event` is what analytics receives
 * instead of the type.
 */
const SLOTS: SimSlot[] = [
  {
    type: 'FOTO_MOTOR_VEICULO',
    heading: 'Fotos do veículo',
    title: 'Foto do motor',
    placeholder: 'img/foto-motor.png',
    drawer: {
      icon: 'Automovel',
      title: 'Foto do motor',
      texts: [
        'Procure um local iluminado e abra o capô do carro.',
        'Tire uma foto da frente, mostrando todo o carro.',
        'Confirme se a placa está legível.',
      ],
    },
    photo: { side: 'back', fileName: 'foto_motor', name: 'Foto do motor', event: 'MOTOR' },
  },
  {
    type: 'FOTO_TRASEIRA_VEICULO',
    title: 'Foto da traseira',
    placeholder: 'img/foto-traseira.png',
    drawer: {
      icon: 'Automovel',
      title: 'Foto do Traseira',
      texts: [
        'Abra as portas do seu veículo.',
        'Tire uma foto da traseira, mostrando todo o carro.',
        'Confira se você consegue ler todas as informações na foto.',
      ],
    },
    photo: { side: 'back', fileName: 'foto_traseira', name: 'Foto da traseira', event: 'TRASEIRA' },
  },
];

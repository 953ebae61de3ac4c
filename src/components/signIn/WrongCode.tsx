import { DialogIcon } from '@/components/modals/DialogIcon';
import { ErrorModal } from '@/components/modals/ErrorModal';

/** Says that the code from the SMS was wrong. */
export const WrongCode = ({ visible, onClose }: { visible: boolean; onClose: () => void }) => (
  <ErrorModal
    visible={visible}
    icon={<DialogIcon icon="Warning" color="status_error" />}
    title="Ops! Código inválido!"
    text="O código inserido não foi digitado corretamente. Por favor, tente mais uma vez."
    firstButtonText="Valeu, Tarvio!"
    firstButtonOnPress={onClose}
    onClose={onClose}
  />
);

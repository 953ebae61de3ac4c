import { DialogIcon } from '@/components/modals/DialogIcon';
import { ErrorModal } from '@/components/modals/ErrorModal';

type DeleteAccountModalProps = {
  isVisible: boolean;
  handlePressFirstButton: () => void;
  handlePressSecondButton: () => void;
};

export const DeleteAccountModal = ({
  isVisible,
  handlePressFirstButton,
  handlePressSecondButton,
}: DeleteAccountModalProps) => (
  <ErrorModal
    visible={isVisible}
    onClose={handlePressSecondButton}
    icon={<DialogIcon icon="Warning" color="status_error" />}
    title="Apagar Conta"
    text={
      'Ao  apagar sua conta, todas as suas informações dentro do aplicativo serão excluídas permanentemente.\n\n' +
      ' Deseja prosseguir?'
    }
    firstButtonText="Prosseguir"
    firstButtonOnPress={handlePressFirstButton}
    secondButtonText="Cancelar"
    secondButtonOnPress={handlePressSecondButton}
  />
);

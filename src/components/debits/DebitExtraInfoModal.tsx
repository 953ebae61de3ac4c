import { Button } from '@/components/bars/Button';
import { ModalBody } from '@/components/modals/ModalBody';
import { ModalPop } from '@/components/modals/ModalPop';
import { ModalLayer } from '@/design-system/ModalLayer';

type DebitExtraInfoModalProps = {
  visible: boolean;
  title?: string;
  description?: string;
  closeModal: () => void;
  buttonText?: string;
  noIcon?: boolean;
};

/** The dialog that explains a debit, or another item of the list. */
export const DebitExtraInfoModal = ({
  visible,
  title = '',
  description,
  closeModal,
  buttonText = 'Entendi!',
  noIcon,
}: DebitExtraInfoModalProps) =>
  visible ? (
    <ModalLayer transparent aria-label={title || undefined} onClose={closeModal}>
      <ModalBody>
        <ModalPop
          iconType="question-circle"
          noIcon={noIcon}
          noBoldInfo
          title={title}
          info={description}
          firstButton={<Button smallButton border text={buttonText} onPress={closeModal} />}
        />
      </ModalBody>
    </ModalLayer>
  ) : null;

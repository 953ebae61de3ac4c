import type { ComponentProps } from 'react';

import { ModalLayer } from '@/design-system/ModalLayer';

import { ModalBody } from './ModalBody';
import { SimpleModal } from './SimpleModal';

type ErrorModalProps = ComponentProps<typeof SimpleModal> & {
  visible: boolean;
  /** The person goes back, which answers nothing. */
  onClose: () => void;
};

/** A message that has to be seen before going on, or a question. */
export const ErrorModal = ({ visible, onClose, ...card }: ErrorModalProps) =>
  visible ? (
    <ModalLayer transparent aria-label={card.title} onClose={onClose}>
      <ModalBody>
        <SimpleModal {...card} />
      </ModalBody>
    </ModalLayer>
  ) : null;

import type { ComponentProps } from 'react';

import { ModalLayer } from '@/design-system/ModalLayer';

import { ModalBody } from './ModalBody';
import { SimpleModal } from './SimpleModal';

type ErrorModalProps = ComponentProps<typeof SimpleModal> & {
  visible: boolean;
  /** Called when the person goes back without an answer. */
  onClose: () => void;
};

/** A message that the person has to see before they continue, or a question. */
export const ErrorModal = ({ visible, onClose, ...card }: ErrorModalProps) =>
  visible ? (
    <ModalLayer transparent aria-label={card.title} onClose={onClose}>
      <ModalBody>
        <SimpleModal {...card} />
      </ModalBody>
    </ModalLayer>
  ) : null;

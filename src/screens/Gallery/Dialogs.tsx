import { type ReactNode, useState } from 'react';

import { Button as OlderButton } from '@/components/bars/Button';
import { BlocksDrawer } from '@/components/blocks/BlocksDrawer';
import { ModalBody } from '@/components/modals/ModalBody';
import { ModalPop } from '@/components/modals/ModalPop';
import { SimpleModal } from '@/components/modals/SimpleModal';
import { AcceptableTerms } from '@/components/terms/AcceptableTerms';
import { Button, Drawer, Icons } from '@/design-system';
import { ModalLayer } from '@/design-system/ModalLayer';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import { useAppDispatch } from '@/store/hooks';

import { Sample } from './Section';

const blocks = [
  { type: 'RENAJUD', title: 'Restrição judicial', description: 'Um juiz bloqueou a transferência.', help: 'sim' },
  { type: 'GNV', title: 'Vistoria de gás', description: 'O certificado do kit de gás venceu.', help: 'sim' },
];

export const Dialogs = () => {
  const dispatch = useAppDispatch();
  const [open, setOpen] = useState<string>();
  const [hasAccepted, setAccepted] = useState(false);
  const close = () => setOpen(undefined);

  const dialogs: Record<string, ReactNode> = {
    'ModalPop com bloqueios': (
      <ModalPop
        title="Veículo com bloqueios"
        plate="ABC1D23"
        info="Resolva os bloqueios para licenciar."
        hint={{ msg: 'Toque em cada um para saber mais.', help: true }}
        blocks={blocks}
        onCloseModal={close}
        firstButton={<OlderButton smallButton border text="Entendi!" onPress={close} />}
      />
    ),
    SimpleModal: (
      <SimpleModal
        icon={<Icons icon="Warning" width={48} height={48} />}
        title="Apagar a conta?"
        text="Seus pedidos e documentos somem do aplicativo."
        backBtnOnPress={close}
        firstButtonText="Apagar"
        firstButtonOnPress={close}
        secondButtonText="Manter"
        secondButtonOnPress={close}
      />
    ),
  };

  return (
    <Sample title="ModalPop, SimpleModal, BlocksDrawer, AcceptableTerms">
      {Object.keys(dialogs).map((name) => (
        <Button key={name} outlined text={name} onPress={() => setOpen(name)} />
      ))}
      <Button
        outlined
        text="BlocksDrawer"
        onPress={() => {
          dispatch(requestRestrictionsSuccess(blocks));
          setOpen('BlocksDrawer');
        }}
      />
      <AcceptableTerms isAccepted={hasAccepted} onToggleAccept={() => setAccepted(!hasAccepted)} />
      {open && dialogs[open] && (
        <ModalLayer transparent onClose={close}>
          <ModalBody>{dialogs[open]}</ModalBody>
        </ModalLayer>
      )}
      <Drawer isVisible={open === 'BlocksDrawer'} handleCloseDrawer={close}>
        <BlocksDrawer
          closeDrawer={close}
          description="Para licenciar o seu veículo você terá que resolver estes bloqueios antes"
        />
      </Drawer>
    </Sample>
  );
};

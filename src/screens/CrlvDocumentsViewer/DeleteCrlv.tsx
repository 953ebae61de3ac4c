/*
 * Runs a deletion in two stages: first the dispatched store action, then the copy kept on the
 * device. The parent controls the drawer through isVisible and close, while the flag behind the
 * loader lives here. A failure in the first stage ends the sequence, so the kept copy stays and
 * the person remains on the page.
 */
import { useState } from 'react';

import type { CrlvRecord } from '@/api/crlv/crlvClient';
import { NotKnownYet } from '@/api/sendOrFind';
import { Loader } from '@/components/loaders/Loader';
import { showToast } from '@/components/toast/showToast';
import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';
import { forgetKeptCrlv } from '@/hooks/crlv/saveCrlvToStorage';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { reportError } from '@/platform/crashReporter';
import { deleteCrlv } from '@/store/crlv/actions';
import { useAppDispatch } from '@/store/hooks';

type DeleteCrlvProps = { crlv: CrlvRecord; isVisible: boolean; close: () => void };

/** Asks the person to confirm, and deletes a document from the app and the device. */
export const DeleteCrlv = ({ crlv, isVisible, close }: DeleteCrlvProps) => {
  const dispatch = useAppDispatch();
  const openHome = useOpenHome();
  const [isRunning, setRunning] = useState(false);

  const remove = async () => {
    // The drawer closes before the request starts, so its button can't be pressed a second time
    // while the loader shows.
    close();
    setRunning(true);
    try {
      await dispatch(deleteCrlv(crlv, { useCase: 'PDF_CRLV' }));
    } catch (error) {
      // Just this branch turns the loader off. After a success it stays on until the person is
      // taken home.
      setRunning(false);
      showToast(
        'error',
        error instanceof NotKnownYet
          ? 'Ainda não sabemos se o documento foi excluído. Confira em alguns instantes.'
          : 'Desculpe, não conseguimos excluir seu documento, tente novamente mais tarde.',
      );
      return;
    }
    // Runs once the action has succeeded and isn't awaited. If the device copy can't be erased,
    // that is reported, and the person still goes home without an error message.
    void forgetKeptCrlv(crlv).catch((error) => reportError('Erro ao apagar a cópia do documento', error));
    openHome();
  };

  return (
    <>
      <Loader visible={isRunning} />
      <Drawer isVisible={isVisible} handleCloseDrawer={close} aria-label="Excluir CRLV">
        <Box alignItems="center" mb="24px">
          <Icons icon="Warning" width={48} height={48} fill={colors.status_error} />
          <Typography type="subtitle2" role="heading" my="16px">
            Excluir CRLV
          </Typography>
          <Typography color="neutral_dark" align="center">
            Deseja realmente excluir o CRLV {crlv.year} do app?
          </Typography>
          <Typography align="center" mt="8px">
            Para ter este documento aqui de novo, você vai precisar pagar por outro.
          </Typography>
        </Box>
        <Button contained text="Excluir" onPress={remove} mb="8px" />
        <Button text="Fechar" onPress={close} />
      </Drawer>
    </>
  );
};

import { press } from '@test/actions';
import { expectErrors } from '@test/errors';
import { chooseFile } from '@test/files';
import { render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { Button } from '@/design-system';
import { forgetUserData } from '@/platform/personState';
import { pickFile } from '@/platform/pickFile';

import { PickerBanner } from './PickerBanner';
import { PickerDrawer } from './PickerDrawer';
import { useDocuments } from './useDocuments';

expectErrors(/sem resposta/);

const SLOTS = ['RG', 'CRLV'] as const;
const send = jest.fn();
const done = jest.fn();

const Documents = () => {
  const { documents, attach, sendEach, isComplete } = useDocuments(SLOTS);
  const [open, setOpen] = useState<(typeof SLOTS)[number]>();
  return (
    <>
      {SLOTS.map((slot) => (
        <PickerBanner key={slot} icon="CNH" title={slot} document={documents[slot]} onPress={() => setOpen(slot)} />
      ))}
      <PickerDrawer
        isVisible={Boolean(open)}
        handleCloseDrawer={() => setOpen(undefined)}
        icon="CNH"
        title="Como enviar"
        types={['image/jpeg', 'application/pdf']}
        setDocument={(file) => attach(open!, file)}
      />
      <Button
        text="Enviar"
        disabled={!isComplete}
        onPress={() => sendEach((slot, { base64, name }) => send(slot, name, base64), done)}
      />
    </>
  );
};

const attach = async (slot: string) => {
  await press(`${slot}: Anexar documento`);
  await press('Continuar');
  await screen.findByRole('button', { name: `${slot}: Trocar` });
};

beforeEach(() => {
  send.mockReset();
  done.mockReset();
});

it('sends only what hasn’t arrived again, and goes on once all has; no copy stays', async () => {
  const copies = [chooseFile('rg.jpg'), chooseFile('crlv.jpg')];
  const { unmount } = await render(<Documents />);
  await attach('RG');
  expect(screen.getByRole('button', { name: 'Enviar' })).toBeDisabled();
  await attach('CRLV');

  send.mockRejectedValueOnce(new Error('sem resposta'));
  await press('Enviar');
  expect(await screen.findByText('Não foi enviado')).toBeOnTheScreen();
  expect(screen.getByText('Enviado')).toBeOnTheScreen();
  expect(done).not.toHaveBeenCalled();

  await press('Enviar');
  await waitFor(() => expect(done).toHaveBeenCalledTimes(1));
  expect(send.mock.calls.map(([slot, name, content]) => [slot, name, atob(content)])).toEqual([
    ['RG', 'rg.jpg', 'foto'],
    ['CRLV', 'crlv.jpg', 'foto'],
    ['RG', 'rg.jpg', 'foto'],
  ]);
  await unmount();
  expect(copies.map(({ exists }) => exists)).toEqual([false, false]);
});

it('gets a file once the phone’s own sheet has gone, below which no drawer may close', async () => {
  chooseFile('rg.jpg');
  jest.useFakeTimers();
  const hear = jest.fn();
  void pickFile(['image/jpeg']).then(hear);
  await jest.advanceTimersByTimeAsync(500);
  expect(hear).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(500);
  expect(hear).toHaveBeenCalled();
  jest.useRealTimers();
});

it('leaves none on the phone that was attached when the person left', async () => {
  const copy = chooseFile('rg.jpg');
  await render(<Documents />);
  await attach('RG');
  expect(copy.exists).toBe(true);
  await forgetUserData();
  expect(copy.exists).toBe(false);
});

it('refuses a file that the services won’t take, and lets the person choose another', async () => {
  const large = chooseFile('grande.jpg', 19_800_001);
  await render(<Documents />);
  await press('RG: Anexar documento');
  await press('Continuar');
  expect(await screen.findByText('Só são aceitos arquivos de até 20MB.')).toBeOnTheScreen();
  expect(large.exists).toBe(false);
  // The file's type decides. Without a useful type, its name does.
  for (const [name, type] of [
    ['foto.jpg', 'image/heic'],
    ['foto.heic', 'application/octet-stream'],
  ] as const) {
    chooseFile(name, 4, type);
    // oxlint-disable no-await-in-loop -- one file after another
    await press('Tentar novamente');
    expect(await screen.findByText('Só são aceitos arquivos JPG e PDF.')).toBeOnTheScreen();
    await waitFor(() => expect(screen.getByRole('button', { name: 'Tentar novamente' })).toBeEnabled());
    // oxlint-enable no-await-in-loop
  }
  chooseFile('pequena.JPG', 19_800_000, 'application/octet-stream');
  await press('Tentar novamente');
  expect(await screen.findByText('pequena.JPG')).toBeOnTheScreen();
});

import { signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import type { Debit } from '@/api/debits/debits';
import { ServerRecords } from '@/hooks/ServerRecords';

import { IpvaExperienceInfoCard } from './IpvaExperienceInfoCard';

type Card = ComponentProps<typeof IpvaExperienceInfoCard>;

const debit = {
  description: 'Cota única',
  amount: 100_000,
  discountPercentage: 3,
  descriptionDetail: '3% de desconto',
  dueDate: Date.now(),
  dueDateLabel: '05/01/2027',
  quota: 0,
} as Debit;

const open = async (type: Card['type'], fields: Partial<Debit> = {}) => {
  await setRemoteValues({});
  await signIn({ plate: 'IPV5A16' });
  const onPress = jest.fn();
  await render(
    <ServerRecords>
      <IpvaExperienceInfoCard type={type} debit={{ ...debit, ...fields }} onPress={onPress} />
    </ServerRecords>,
  );
  return onPress;
};

it.each<[Card['type'], Partial<Debit>, string]>([
  ['FULL_DIALOG', {}, 'R$ 1030,00R$ 1.000,003% de descontoPagamento vencehoje'],
  ['CARROUSEL', {}, 'Cota únicaR$ 1030,00R$ 1.000,003% de descontoVencehoje'],
  ['DRAWER', {}, 'Cota únicaR$ 1030,00R$ 1.000,003% de descontoPagamento vence05/01/2027'],
  ['FULL_DIALOG', { discountPercentage: 0 }, 'R$ 1.000,00Pagamento vencehoje'],
  ['FULL_DIALOG', { isOverdue: true, dueDate: 0 }, 'R$ 1030,00R$ 1.000,00VencidaVencimento05/01/2027'],
  // With the licensing, this is the total of all that the vehicle owes.
  ['CARROUSEL_CUSTOM_MG', {}, 'IPVA e LicenciamentoR$ 2.332,08em até 12xVencehoje'],
  [
    'FULL_DIALOG_CUSTOM_MG',
    {},
    'IPVA e LicenciamentoR$ 2.332,08em até 12xAo resolver o IPVA + Licenciamento no Tarvio, disponibilizamos o CRLV Digital aqui no App.',
  ],
])('says in the layout %s what there is to pay until when (%j)', async (type, fields, text) => {
  const onPress = await open(type, fields);
  await waitFor(() => expect(screen.getByRole('button')).toHaveTextContent(text));
  await fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

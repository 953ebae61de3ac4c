import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mountUnder, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, waitFor } from '@testing-library/react-native';

import type { Debit } from '@/api/debits/debits';

import { CardCotaIpva } from './CardCotaIpva';

const quota = {
  description: 'Cota única',
  amount: 100_000,
  discountPercentage: 5,
  descriptionDetail: '5% de desconto',
  dueDate: Date.now(),
  dueDateLabel: '05/01/2027',
} as Debit;

const CUSTOM = {
  discountCustomText: 'Mais barato',
  discountCustomTextEnabled: true,
  discountCustomExtraText: 'Em parcelas',
  discountCustomExtraTextEnabled: false,
};

it.each([
  [0, {}, {}, 'Cota únicaR$ 1050,00R$ 1.000,005% de descontoVencehoje'],
  [0, CUSTOM, {}, 'Cota únicaR$ 1050,00R$ 1.000,00Mais baratoVencehoje'],
  [1, CUSTOM, {}, 'Cota únicaR$ 1050,00R$ 1.000,005% de descontoVencehoje'],
  [0, CUSTOM, { discountPercentage: 0, dueDate: 0 }, 'Cota únicaR$ 1.000,00Vencimento05/01/2027'],
])('tells at place %i with %j what a part costs, and leads to its payment (%j)', async (index, texts, fields, text) => {
  backend.db.remoteConfig.remote_config_ipva_experience = {
    statesEnabled: ['SP'],
    statesOptions: { SP: texts },
    valueWithoutDiscountEnabled: true,
  };
  await setRemoteValues({});
  await signIn({ plate: 'IPV5A16' });
  await mountUnder('Home', <CardCotaIpva debit={{ ...quota, ...fields }} index={index} />, ['RefactoredCheckout']);
  await waitFor(() => expect(screen.getByRole('button')).toHaveTextContent(text));
  await press(/^Cota única/);
  await screen.findByText('RefactoredCheckout');
  await expectEvent('braze', {
    event: 'Seção_IPVA_Home_Clicou_Card',
    properties: { estado: 'SP', titulo_card: 'Cota única' },
  });
});

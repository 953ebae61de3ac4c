import { press } from '@test/actions';
import { backend } from '@test/backend';
import { hurryPayments, openCheckout, plan } from '@test/checkout';
import { signInWithSimulation } from '@test/loans';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';
import { WAITS } from '@/api/waits';

const FAILED = /Não conseguimos|Houve um problema|de novo/;

/** The services know of nothing that the person has. Each of them has its own way to say so, and may change it. */
describe.each(['404', '204', 'null'])('where all services answer %s for "there is none"', (none) => {
  beforeEach(async () => {
    hurryPayments();
    await setRemoteValues({});
    backend.db.none = none;
  });

  it('starts without a failure, and sells the licensing and a plan', async () => {
    await signIn({ plate: 'ABC1D23' });
    await mount('TabOutlet');
    expect(await screen.findByText('R$ 1.155,02')).toBeOnTheScreen();
    // A 404 may also come from a service that can't be found. Then some tabs tell of a failure.
    for (const tab of none === '404' ? [] : ['Veículo', 'CNH', 'Pedidos', 'Serviços', 'Início']) {
      await press(tab, 'tab'); // oxlint-disable-line no-await-in-loop -- one after the other
      await waitFor(() => expect(queryClient.isFetching()).toBe(0)); // oxlint-disable-line no-await-in-loop
      expect(screen.queryByText(FAILED)).toBeNull();
    }

    const licensing = backend.db.debits.ABC1D23!.debits_groups.flatMap(({ debits }) => debits);
    await openCheckout({ plate: 'ABC1D23', selected: licensing.map(({ id }) => Number(id)) });
    await press('Pagar');
    await screen.findByText('FinishPendingOrder');
    await openCheckout({ plate: 'LIV1A00', sale: { servicesPayload: plan, assistPlans: [{}] } });
    await press('Pagar');
    await screen.findByText('FinishPendingOrder');
  });

  it('asks for a loan, and buys an insurance', async () => {
    await signInWithSimulation();
    await mount('MultiRefiStack', { screen: 'MultiRefiQuotations' });
    await press('48x', 'radio');
    await press(/^Creditas: 48 parcelas/);
    await press('Escolher proposta');
    await screen.findByText('Confirme as informações');
    await press('Avançar');
    expect(await screen.findByText('Analisando sua proposta')).toBeOnTheScreen();

    await cleanup();
    await signIn({ plate: 'COT9I37', email: 'maria@exemplo.com' });
    // The insurer lists the order only later.
    WAITS.underWay = 90_000;
    backend.db.lag = 600_000;
    await mount('MultiInsuranceStackScreen');
    await press('Cotar seguro');
    // The button in the drawer, which covers the page's own button.
    await fireEvent.press((await screen.findAllByRole('button', { name: 'Cotar seguro' }))[0]!);
    await press(/^Plano Essencial/);
    await press('Ir para contratação');
    await press('Avançar');
    await press(/^Boleto/);
    await press(/^1x de/, 'radio');
    await press('Continuar');
    await press('Confirmar');
    expect(await screen.findByText('Seu pedido foi enviado para análise da seguradora')).toBeOnTheScreen();
    if (none === '404') return;

    await cleanup();
    await mount('TabOutlet', { screen: 'ServicesScreen' });
    expect(await screen.findByText(/^Seu pedido de seguro foi enviado/)).toBeOnTheScreen();
    await waitFor(() => expect(queryClient.isFetching()).toBe(0));
    expect(screen.queryByText(FAILED)).toBeNull();
  });
});

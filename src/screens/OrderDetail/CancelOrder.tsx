/*
 * Lets a person cancel an order paid by Pix or boleto, from the button through a confirmation
 * drawer to a toast or a drawer that tells the outcome. The parent owns the step, and what shows
 * follows from it: the button sets 'confirming', the confirmation sets 'cancelling' and sends the
 * request, and the answer either clears the step or becomes the next one. METHODS holds the texts
 * that depend on the payment method, OUTCOMES those for answers other than a success. For a
 * payment method without an entry in METHODS, nothing renders.
 */
import { useNavigation } from '@react-navigation/native';

import { sendEvent, sendEventBraze } from '@/analytics/analytics';
import { CANCELLED_BOLETO, type Order } from '@/api/orders/order';
import { Loader } from '@/components/loaders/Loader';
import { WarningHeader } from '@/components/modals/WarningHeader';
import { showToast } from '@/components/toast/showToast';
import { Box, Button, Disclaimer, Drawer, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter } from '@/design-system/Drawer';
import { useIsOverdue } from '@/hooks/orders/useIsOverdue';

import { type Cancellation, sendCancellation } from './sendCancellation';

type Method = {
  /**
   * Goes into the button in lower case, so 'Pix' gives 'Cancelar pix'.
   */
  label: string;
  word: string;
  /** What follows from the cancellation, before it and after it. */
  outlook: string;
  result: string;
};

const METHODS: Partial<Record<NonNullable<Order['payment_method']>, Method>> = {
  PIX: {
    label: 'Pix',
    word: 'PIX',
    outlook: 'O cancelamento não irá gerar nenhum tipo de cobrança',
    result: 'Pix cancelado. Nada será cobrado.',
  },
  BOLETO: {
    label: 'Boleto',
    word: 'boleto',
    outlook: CANCELLED_BOLETO,
    result: 'Boleto cancelado. Se agendou no banco, cancele lá também.',
  },
};

/** The current step of the cancellation. */
export type CancelStep = 'confirming' | 'cancelling' | Exclude<Cancellation, 'cancelled'>;

type CancelOrderProps = {
  order: Order;
  /**
   * Governs only the button and the warning above it. The drawers and the loader follow step, so
   * an outcome can still show once the offer is gone.
   */
  isOffered: boolean;
  step?: CancelStep;
  /**
   * Called with undefined, it ends the cancellation: no drawer and no loader is visible then.
   */
  setStep: (step?: CancelStep) => void;
};

/** Cancels an unpaid order. The result shows even if the order can no longer be cancelled. */
export const CancelOrder = ({ order, isOffered, step, setStep }: CancelOrderProps) => {
  const navigation = useNavigation();
  const isOverdue = useIsOverdue(order);
  // The ! only satisfies the type checker. Without a payment method the lookup gives undefined,
  // and the component renders null. Hooks must stay above that return, because React needs the
  // same hooks on each render.
  const method = METHODS[order.payment_method!];
  if (!method) return null;
  const close = () => setStep(undefined);

  const cancel = async () => {
    // This closes the confirmation drawer and shows the loader while the request runs.
    setStep('cancelling');
    const result = await sendCancellation(order);
    // The other results are steps themselves: 'paid', for example, opens the drawer in OUTCOMES
    // whose of is 'paid'. No event, toast or navigation follows then.
    if (result !== 'cancelled') return setStep(result);
    close();
    // Reported only once the cancellation is confirmed, although the event's name speaks of a
    // click.
    tellCancellation(order);
    showToast('success', method.result);
    // If the person has gone to another screen meanwhile, they stay there.
    if (navigation.isFocused()) navigation.navigate('TabOutlet', { screen: 'Orders', params: LIST }, { pop: true });
  };

  return (
    <Box style={{ gap: 16 }}>
      {isOffered && (
        <>
          {!isOverdue && (
            <Disclaimer
              color="YELLOW"
              text={`Se você não pagar o ${method.label} dentro do prazo, o pedido é cancelado automaticamente.`}
            />
          )}
          <Button
            outlined
            testID="cancel-order-button"
            text={`Cancelar ${method.label.toLowerCase()}`}
            onPress={() => setStep('confirming')}
          />
        </>
      )}
      <CancelOrderDrawer
        isVisible={step === 'confirming'}
        handleCloseDrawer={close}
        handleCancelOrder={() => void cancel()}
        word={method.word}
        outlook={method.outlook}
      />
      {OUTCOMES.map(({ of, ...outcome }) => (
        <OutcomeDrawer
          key={of}
          // If the order turns out to be cancelled, the page already says so.
          isVisible={step === of && order.status !== 'CANCELADO'}
          handleCloseDrawer={close}
          {...outcome}
        />
      ))}
      <Loader visible={step === 'cancelling'} />
    </Box>
  );
};

/** If the tab also has receipts, it would start with the choice between orders and receipts. This opens the orders. */
const LIST = { screen: 'NewOrdersList', initial: false } as const;

/**
 * CancelOrder reads this while it renders, when the module has long been evaluated, so it may
 * stand below the component. The literal types from as const let each of be compared with step.
 */
const OUTCOMES = [
  {
    of: 'refused',
    title: 'Erro ao cancelar pedido',
    texts: [
      'Ocorreu um erro inesperado ao tentar cancelar seu pedido',
      'Entre em contato conosco para obter mais informações',
    ],
  },
  {
    of: 'paid',
    title: 'Este pedido já foi pago',
    texts: [
      'O pagamento chegou antes do cancelamento, e o pedido continua.',
      "Se você quer o dinheiro de volta, é necessário solicitar o estorno através do 'Chama o Tarvio'",
    ],
  },
  {
    of: 'unknown',
    title: 'Ainda não sabemos se o pedido foi cancelado',
    texts: ['Não recebemos a confirmação do cancelamento. Assim que ela chegar, o pedido mostra isso aqui.'],
  },
] as const;

/**
 * Braze gets a hundredth of total_price: 13016 is sent as 130.16, and a missing total as 0.
 */
const tellCancellation = ({ id, main_service, payment_method, total_price = 0 }: Order) => {
  sendEvent('CLICOU_NO_BOTAO_CANCELAR_PEDIDO', { TIPO_DE_PEDIDO: payment_method });
  sendEventBraze('CLICOU_NO_BOTAO_CANCELAR_PEDIDO', {
    TIPO_DE_PEDIDO: payment_method,
    MAIN_SERVICE: main_service,
    NUMERO_DO_PEDIDO: id,
    VALOR_TOTAL_DA_TRANSACAO: total_price / 100,
  });
};

/**
 * Both drawers pass these on to Drawer and also give handleCloseDrawer to their own 'Fechar'
 * button, so either way of closing clears the step.
 */
type DrawerProps = { isVisible: boolean; handleCloseDrawer: () => void };

const CancelOrderDrawer = ({
  word,
  outlook,
  handleCancelOrder,
  ...drawer
}: DrawerProps & Pick<Method, 'word' | 'outlook'> & { handleCancelOrder: () => void }) => (
  <Drawer {...drawer} aria-label={`Cancelar ${word}`}>
    <DrawerBody>
      <WarningHeader title={`Cancelar ${word}`} />
      <Typography align="center" mb="16px">
        {`Tem certeza de que deseja cancelar o ${word} do seu pedido?`}
      </Typography>
      <Typography type="body2" align="center" mb="16px">
        {`Se cancelar agora, vai ser preciso fazer um novo pedido caso você ainda queira pagar estes débitos. ${outlook}`}
      </Typography>
      <Disclaimer
        color="YELLOW"
        iconName="Info"
        text={`Caso já tenha realizado o pagamento do ${word}, é necessário solicitar o estorno através do 'Chama o Tarvio'`}
      />
    </DrawerBody>
    <DrawerFooter>
      <Button contained testID="cancel-order-submit-button" text="Confirmar" onPress={handleCancelOrder} mb="8px" />
      <Button text="Fechar" onPress={drawer.handleCloseDrawer} />
    </DrawerFooter>
  </Drawer>
);

/**
 * Each text is its own key, so the texts of one outcome must differ from each other.
 */
const OutcomeDrawer = ({ title, texts, ...drawer }: DrawerProps & { title: string; texts: readonly string[] }) => (
  <Drawer {...drawer} endsWithClose aria-label={title}>
    <WarningHeader title={title} />
    {texts.map((text) => (
      <Typography key={text} align="center" mb="16px">
        {text}
      </Typography>
    ))}
    <Button text="Fechar" onPress={drawer.handleCloseDrawer} />
  </Drawer>
);

import { useMutation } from '@tanstack/react-query';

import { isRefusal } from '@/api/insurance/justos';
import { denyJustosPayments, type JustosPayment, type OpenedPlan } from '@/api/insurance/justosPayments';
import { renew } from '@/api/queryClient';
import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';
import { goBackAndOn } from '@/hooks/navigation/goBackAndOn';

import { useShowPaid } from '../justosQueries';
import { useJustosNavigation, useShowOverServices } from '../routes';

/**
 * Opens the payment page of a plan. However the person leaves it, they see the payment's result next. If they may have paid
 * already, `question` asks them. The caller must draw it.
 */
export const useOpenPayment = () => {
  const navigation = useJustosNavigation();
  const showOverServices = useShowOverServices();
  const showPaid = useShowPaid();

  const resultOf = (payment: JustosPayment) => {
    const key = `payment-${payment.vehiclePolicyId}`;
    return { key, name: 'JustosPoolingResultScreenAfterWebView', params: { payment } } as const;
  };

  const { mutate, data, variables, isPending, error, reset } = useMutation({
    mutationFn: async (open: () => OpenedPlan | Promise<OpenedPlan>) => open(),
    onSuccess: (opened) => {
      if (!navigation.isFocused()) return;
      if ('paid' in opened) showPaid(opened.paid);
      if (!('payment' in opened)) return;
      const result = resultOf(opened.payment);
      goBackAndOn(
        () => showOverServices(result),
        () => showOverServices(result, { name: 'JustosWebView', params: result.params }),
      );
    },
    // Another window may have replaced the offer.
    onError: (failure) => isRefusal(failure) && void renew(['useQuotationInsuranceJustos']),
  });

  const doubted = data && 'doubted' in data ? data.doubted : undefined;
  const goOn = () => {
    denyJustosPayments(doubted!);
    mutate(variables!);
  };
  const question = doubted && (
    <PaidQuestion onYes={() => showOverServices(resultOf(doubted.at(-1)!))} onNo={goOn} onClose={reset} />
  );
  return { open: mutate, isPending, error, question };
};

const PaidQuestion = ({ onYes, onNo, onClose }: Record<'onYes' | 'onNo' | 'onClose', () => void>) => (
  <Drawer isVisible handleCloseDrawer={onClose} aria-label={QUESTION}>
    <Box alignItems="center" pb="24px" style={{ gap: 16 }}>
      <Icons icon="Warning" width={48} height={48} fill={colors.status_error} />
      <Typography type="subtitle2" role="heading" align="center">
        {QUESTION}
      </Typography>
      <Typography align="center">
        Você já abriu um pagamento da Justos para este carro, e ela ainda não o confirmou. Se você pagou, não pague de
        novo.
      </Typography>
    </Box>
    <Box pb="16px" style={{ gap: 8 }}>
      <Button contained text="Sim" onPress={onYes} />
      <Button outlined text="Não" onPress={onNo} />
    </Box>
  </Drawer>
);

const QUESTION = 'Você já pagou o seguro deste carro?';

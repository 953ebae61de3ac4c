import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, type IconName, Icons, Row, Tip } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { useFipeValueStatus } from '@/hooks/fipe/useFipe';
import { usePartnerOffers } from '@/hooks/services/usePartnerOffers';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { formatAmount } from '@/utils/money';
import { getLoanAmount } from '@/utils/offers';

/** Other services of the app. It only names those that are offered to this person. */
export const StepTwoDrawerContent = ({ fromStepTwoToTourGuide }: { fromStepTwoToTourGuide: () => void }) => {
  const { lender, hasInsuranceOffer } = usePartnerOffers();
  const { data: fipe } = useFipeValueStatus(useVehicle().data.id);
  const amount = getLoanAmount(fipe?.value);
  const variant = !lender ? 'onlyInsurance' : hasInsuranceOffer ? 'refiAndInsurance' : 'onlyRefi';
  const { image, items } = drawerContentMapConstructor(amount ? formatAmount(amount) : undefined)[variant];

  return (
    <Box style={{ gap: 24 }}>
      <RemotePicture path={FOLDER + image} width="100%" height={128} style={{ borderRadius: 8 }} />
      {items.map(({ icon, text, tip }) => (
        <Row key={text} alignItems="center" flexWrap="wrap" style={{ gap: 8 }}>
          <Icons icon={icon} />
          <TypographyEnhanced size="14px" flex={1}>
            {text}
          </TypographyEnhanced>
          {tip && <Tip type="SUCCESS" text={tip} />}
        </Row>
      ))}
      <Button contained text="Valeu, Tarvio!" onPress={fromStepTwoToTourGuide} />
    </Box>
  );
};

const FOLDER = 'service-screens/tour-guide-novas-iniciativas/';

type Content = { image: string; items: { icon: IconName; text: string; tip?: string }[] };

export const drawerContentMapConstructor = (
  amount?: string,
): Record<'refiAndInsurance' | 'onlyRefi' | 'onlyInsurance', Content> => ({
  refiAndInsurance: {
    image: 'TarvioEmprestiomoXTarvioSeguros.png',
    items: [
      {
        icon: 'Dinheiro2',
        text: 'Empréstimo com veículo em garantia',
        tip: amount ? `Até ${amount}` : 'Em até 60x',
      },
      { icon: 'Escudo', text: 'Seguro para carros e motos!' },
    ],
  },
  onlyRefi: {
    image: 'TarvioEmprestimos.png',
    items: [
      {
        icon: 'Automovel',
        text: amount ? `Consiga até <b>${amount}</b> e pague em até 60 vezes` : 'Pague em até 60 vezes',
      },
      { icon: 'Calendario', text: 'Taxas mais baratas do que o cartão de crédito e empréstimo pessoal.' },
    ],
  },
  onlyInsurance: {
    image: 'TarvioSeguros.png',
    items: [
      { icon: 'EscudoMais', text: 'Seguros para todos os modelos, bolsos e necessidades!' },
      { icon: 'Volante', text: 'O Tarvio te ajuda com qualquer problema ou imprevisto com as seguradoras.' },
    ],
  },
});

import { ResultScreen } from '@/components/feedback/ResultScreen';
import { Icons, Typography } from '@/design-system';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';

/** SIM has refused the loan. */
export const SimErrorScreen = () => (
  <ResultScreen
    picture="img/fallback-vermelho.png"
    title="Empréstimo não aprovado"
    text="Por enquanto, não foi possível continuar com o seu pedido de empréstimo."
    action="Fechar"
    onPress={useLeaveToServices()}
  >
    <Typography type="body2">Vamos te avisar assim que isso mudar.</Typography>
    <Icons icon="EmprestimoSimLogo" width={64} height={64} />
  </ResultScreen>
);

/*
 * Renders two plain pages with fixed texts. The first has a button that leads to the second by its
 * route name, so the name JustosFaq must stay the same here and in the stack's params.
 */
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { TarvioButton } from '@/components/layout/TarvioButton';
import { Typography } from '@/design-system';

import { useJustosNavigation } from '../routes';

/** Two pages whose content Justos still has to write. */

export const JustosDrivingTest = () => {
  const navigation = useJustosNavigation();
  return (
    <ServicesLayout headerTitle="Desafio de direção" customIcon="Fechar">
      <Typography mb="24px">Driving Test</Typography>
      <TarvioButton title="Perguntas Frequentes" onPress={() => navigation.navigate('JustosFaq')} />
    </ServicesLayout>
  );
};

export const JustosFaq = () => (
  <ServicesLayout headerTitle="Perguntas Frequentes">
    <Typography>Perguntas Frequentes</Typography>
  </ServicesLayout>
);

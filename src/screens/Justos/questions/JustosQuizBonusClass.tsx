import { useWatch } from 'react-hook-form';

import { ExperimentalControlledDropdown } from '@/components/forms/ExperimentalControlledDropdown';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { TarvioButton } from '@/components/layout/TarvioButton';
import { Box } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import { type JustosFormValues, useJustosForm } from '../form';
import { useJustosNavigation } from '../routes';
import { useTellStep } from './useStep';

/** The bonus class from the person's present insurer. The answer is optional. */
export const JustosQuizBonusClass = () => {
  const navigation = useJustosNavigation();
  const { setValue } = useJustosForm();
  const score = useWatch<JustosFormValues, 'questions.bonusScore'>({ name: 'questions.bonusScore' });
  useTellStep('Classe de bônus');
  const goOn = () => navigation.navigate('JustosQuizHasAge');

  // Large texts need the room, so the buttons scroll with the page.
  const isFixed = !useHasLittleRoom();
  const buttons = (
    <Box px={isFixed ? '24px' : undefined} pt="16px" style={{ gap: 8 }}>
      <TarvioButton fullwidth title="Avançar" disabled={!score} onPress={goOn} />
      <TarvioButton
        fullwidth
        variant="link"
        title="Seguir sem classe de bônus"
        onPress={() => {
          setValue('questions.bonusScore', undefined);
          goOn();
        }}
      />
    </Box>
  );

  return (
    <ServicesLayout
      step={5}
      totalSteps={6}
      title="Qual a sua classe de bônus?"
      subtitle="A classe de bônus é dada pela sua seguradora atual e pode dar descontos. E não se preocupe: caso você não saiba, você pode ver na sua apólice atual ou podemos conferir depois."
      fixedBottomExtraComponent={isFixed && buttons}
    >
      <ExperimentalControlledDropdown name="questions.bonusScore" label="Classe de bônus" options={classes} />
      {!isFixed && buttons}
    </ServicesLayout>
  );
};

const classes = [
  ...defaultDropDownItem('Selecione uma opção'),
  ...Array.from({ length: 10 }, (_, index) => ({ label: String(index + 1), value: index + 1 })),
];

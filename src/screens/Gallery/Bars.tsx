import { BackButton } from '@/components/bars/BackButton';
import { BlueHeader } from '@/components/bars/BlueHeader';
import { BlueLink } from '@/components/bars/BlueLink';
import { Button } from '@/components/bars/Button';
import { CloseButton } from '@/components/bars/CloseButton';
import { Navbar } from '@/components/bars/Navbar';
import { SecurityBadges } from '@/components/bars/SecurityBadges';
import { TitleFormSection } from '@/components/bars/TitleFormSection';
import { TopBar } from '@/components/bars/TopBar';
import { VehicleTopContainer } from '@/components/bars/VehicleTopContainer';
import { WhiteNav } from '@/components/bars/WhiteNav';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { TarvioButton } from '@/components/layout/TarvioButton';
import { OnboardingStepProgress } from '@/components/onboarding/OnboardingStepProgress';
import { Box, Typography } from '@/design-system';

import { Sample } from './Section';

const ignore = () => undefined;

export const Bars = () => (
  <>
    <Sample title="BlueHeader, WhiteNav, Navbar, TopBar">
      <BlueHeader leftContent={<BackButton white onPress={ignore} />} />
      <WhiteNav middleContent="Alterar e-mail" rightContent={<CloseButton onPress={ignore} />} />
      <Navbar title separator middleContent="Sobre a Fipe" leftContent={<BackButton onPress={ignore} />} />
      <TopBar title="Detalhes do Débito" />
    </Sample>
    <Sample title="OnboardingStepProgress, TitleFormSection, BlueLink, SecurityBadges">
      <OnboardingStepProgress stepNumber={3} stepTotal={7} />
      <TitleFormSection bold>Dados do endereço</TitleFormSection>
      <BlueLink smallMargin text="Não sei meu RENAVAM" onPress={ignore} />
      <SecurityBadges />
    </Sample>
    <Sample title="VehicleTopContainer: com e sem modelo">
      <VehicleTopContainer hasFipeModelCar carModel="Onix 1.0 LT" carPlate="ABC1D23" vehicleEdit={ignore} />
      <VehicleTopContainer carPlate="ABC1D23" />
    </Sample>
    <Sample title="Button das telas antigas">
      <Button text="Grande" bigButton onPress={ignore} />
      <Button text="Pequeno, com borda" smallButton border onPress={ignore} />
      <Button text="Só texto" smallButton invisible onPress={ignore} />
      <Button text="Contorno" smallButton invisible clear onPress={ignore} />
      <Button text="Escuro" smallButton primaryDarkest whiteText onPress={ignore} />
      <Button text="Negativo" smallButton secondaryNegative onPress={ignore} />
      <Button text="Positivo" smallButton secondary onPress={ignore} />
      <Button text="Desativado" smallButton disabled onPress={ignore} />
    </Sample>
    <Sample title="TarvioButton">
      {(['contained', 'outlined', 'link'] as const).map((variant) => (
        <TarvioButton key={variant} variant={variant} title={variant} icon="Chat" onPress={ignore} />
      ))}
      <TarvioButton variant="dark" title="dark" icon="Chat" iconColor="neutral_white" onPress={ignore} />
      <TarvioButton fullwidth isLoading title="Carregando" />
      <TarvioButton fullwidth disabled variant="outlined" title="Desativado" />
    </Sample>
    <Sample title="ServicesLayout">
      <Box h={560} borderWidth={1}>
        <ServicesLayout
          headerTitle="Seguro auto"
          canGoBack={false}
          step={3}
          title="Quem dirige o carro?"
          subtitle="Conte só de quem dirige <b>mais de duas vezes</b> por semana."
          fixedButton
          onPressFixedButton={ignore}
        >
          <Typography>O conteúdo da tela</Typography>
        </ServicesLayout>
      </Box>
    </Sample>
  </>
);

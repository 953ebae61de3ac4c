import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent, sendEventFirebase } from '@/analytics/analytics';
import { TarvioButton } from '@/components/layout/TarvioButton';
import { RemotePicture } from '@/components/media/RemotePicture';
import { ServiceHeader } from '@/components/services/ServiceHeader';
import { Box, Carousel, colors, Typography } from '@/design-system';
import { useAppWidth } from '@/design-system/useAppWidth';

/** The advantages of the 24-hour assistance. */
export const AssistPropositionScreen = () => {
  const navigation = useNavigation();
  const cardWidth = useAppWidth() - 40;
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    sendEventFirebase('app_assistance_screenView', { screen: 'valueOffer' });
    sendEvent('VISUALIZOU_TELA_DE_PROPOSTA_VALOR_ASSISTENCIA');
  }, []);

  return (
    <Box flex={1} bg={colors.neutral_white}>
      <ScrollView>
        <ServiceHeader
          title="Guincho e Assistência"
          bgColor="primary"
          featureImg="img/Img-Lateral-Soon.png"
          partnerLogoImg="img/SoonLogo.png"
        />
        <Box px="24px" py="32px" style={{ gap: 32 }}>
          {FEATURES.map((feature) => (
            <Feature key={feature.icon} {...feature} />
          ))}
        </Box>
        <Carousel
          data={TESTIMONIALS}
          itemWidth={cardWidth}
          aria-label="O que dizem os clientes"
          style={{ paddingVertical: 24 }}
          renderItem={({ item }) => <SocialProofCard item={item} />}
        />
      </ScrollView>
      <Box px="24px" pt="16px" pb={bottom + 16}>
        <TarvioButton
          fullwidth
          title="Ver planos"
          onPress={() => navigation.navigate('AssistServiceStackScreen', { screen: 'AssistPlanChoiceScreen' })}
        />
      </Box>
    </Box>
  );
};

type FeatureProps = { icon: string; title: string; description: string };

const Feature = ({ icon, title, description }: FeatureProps) => (
  <Box alignItems="center" style={{ gap: 8 }}>
    <RemotePicture path={icon} width={120} height={90} />
    <Typography weight={700} align="center">
      {title}
    </Typography>
    <Typography type="bodyText" color="neutral_dark" align="center">
      {description}
    </Typography>
  </Box>
);

const SocialProofCard = ({ item: { name, text } }: { item: (typeof TESTIMONIALS)[number] }) => (
  <Box flex={1} ml="16px" p="16px" borderRadius="16px" bg={colors.neutral_white} style={{ gap: 8 }}>
    <Typography type="subtitle2" weight={700}>
      {name}
    </Typography>
    <Typography type="subtitle2" weight={700} role="img" aria-label="5 de 5 estrelas">
      ⭐⭐⭐⭐⭐
    </Typography>
    <Typography color="neutral_dark">{text}</Typography>
  </Box>
);

const FEATURES: FeatureProps[] = [
  {
    icon: 'img/soon-banner-1.png',
    title: 'Receba ajuda onde estiver',
    description:
      'Possuímos uma rede de prestadores de serviço, em todo o Brasil, que chega ao local mais rápido do que empresas tradicionais',
  },
  {
    icon: 'img/soon-banner-2.png',
    title: 'Faça tudo pelo aplicativo',
    description:
      'Para acionar guincho ou qualquer tipo de assistência emergencial, é só clicar no botão em nosso app e te ajudamos te onde você estiver!',
  },
];

const TESTIMONIALS = [
  {
    name: 'Teodoro Vasques',
    text: 'Achei fácil e rápido, muito bom. Fiz pra um carro e depois quis fazer pro outro. Indico pra quem não quer ter dor de cabeça se tiver algum problema.',
  },
  {
    name: 'Marisol',
    text: 'Foi ótimo e achei tranquilo! Precisei chamar um guincho pelo aplicativo e não tive nenhum problema. Chegou super rápido, o motorista foi atencioso e educado. Espero não ter que chamar de novo, mas sei que se precisar, não vou ter dor de cabeça.',
  },
  {
    name: 'Rogério Prates',
    text: 'Não teve erro, é muito fácil: só clicar no botão e consegue achar tudo rapidinho.',
  },
];

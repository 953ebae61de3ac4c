import { useState } from 'react';

import { Banner } from '@/components/cards/Banner';
import { InfoCard } from '@/components/cards/InfoCard';
import { TarvioHelpCard } from '@/components/cards/TarvioHelpCard';
import { TarvioIcons } from '@/components/cards/TarvioIcons';
import { PillsHelpCard } from '@/components/knowledge/PillsHelpCard';
import { Box, colors, Icons, Row } from '@/design-system';

import { Sample } from './Section';

const icon = <Icons icon="Estatistica" width={18} height={18} fill={colors.brand_primary_lightest} />;

export const OlderCards = () => {
  const [isOn, setOn] = useState(true);
  const ignore = () => undefined;

  return (
    <>
      <Sample title="Banner, TarvioHelpCard, TarvioIcons">
        <Box bg={colors.neutral_light} p="8px">
          <Banner
            title="Valor do veículo pela Fipe"
            description="Vem saber como a tabela Fipe está avaliando seu veículo"
            icon={icon}
            iconBg={colors.brand_primary_dark}
            link={{ screen: 'FipeModelSelection' }}
          />
        </Box>
        <Box bg={colors.neutral_light} p="8px">
          <Banner title="Valor do veículo pela Fipe" ctaText="Consultar agora" link="FipeModelSelection" />
        </Box>
        <TarvioHelpCard />
        <Row justifyContent="space-between">
          {(['Ajuda', 'Alerta', 'Check', 'Erro', 'Favorito', 'Fechar', 'MultaNotificacao', 'Warning'] as const).map(
            (name) => (
              <TarvioIcons key={name} icon={name} />
            ),
          )}
        </Row>
      </Sample>
      <Sample title="PillsHelpCard">
        <Box bg={colors.neutral_lightest} p="8px">
          <PillsHelpCard
            title="Pagamento confirmado"
            description="Avisamos a cada avanço do seu pedido."
            boldText="Sem ícone próprio, com um texto em negrito."
          />
        </Box>
      </Sample>
      <Sample title="InfoCard">
        <InfoCard first="Dados da Conta" title="Nome" tipText="Cadastrar" action onPress={ignore} />
        <InfoCard title="E-mail" info="maria.aparecida.de.souza@exemplo.com.br" action onPress={ignore} />
        <InfoCard title="Receber novidades" switchButton switchValue={isOn} onValueChange={setOn} />
      </Sample>
    </>
  );
};

import {
  Card,
  CardBody,
  CardFooter,
  CardHeader,
  Carousel,
  colors,
  Link,
  Row,
  ShapeIcon,
  ShapeIconDoubleText,
  ShapeIconTitle,
  TextLine,
  Typography,
} from '@/design-system';

import { Sample } from './Section';
import { useCounter } from './useCounter';

const cards = ['Licenciamento', 'IPVA', 'Multas', 'Seguro'];

export const Cards = () => {
  const [presses, press] = useCounter();
  return (
    <>
      <Sample title="Card, CardHeader, CardBody, CardFooter">
        <Card>
          <CardHeader>
            <Typography type="button">Débitos do veículo</Typography>
          </CardHeader>
          <CardBody>
            <Typography type="body2">Dois débitos vencem este mês.</Typography>
          </CardBody>
          <CardFooter>
            <Link type="DARK" text="Ver todos" icon="DirecaoDir" onPress={press} />
          </CardFooter>
        </Card>
      </Sample>
      <Sample title="ShapeIcon">
        <Row alignItems="flex-start" justifyContent="space-between">
          <ShapeIcon icon="Automovel" background={colors.brand_primary_light} />
          <ShapeIcon icon="Pix" background={colors.neutral_lightest} iconSize={24} label="Pix" />
          <ShapeIcon
            icon="Cartao"
            background={colors.neutral_white}
            borderColor={colors.brand_primary}
            borderWidth="2px"
            label="Cartão"
            labelColor={colors.brand_primary_darkest}
          />
          <ShapeIcon icon="SuhaiIcon" background={colors.partner_suhai} iconColor={colors.neutral_white} />
          <ShapeIcon
            icon="SetaDireita"
            background={colors.neutral_darkest}
            iconColor={colors.neutral_white}
            aria-label="Continuar"
            onPress={press}
          />
        </Row>
      </Sample>
      <Sample title={`ShapeIconTitle, ShapeIconDoubleText: ${presses} toques`}>
        <ShapeIconTitle icon="CRLV" title="Documento do veículo" bgColor="brand_secondary" onPress={press} />
        <ShapeIconTitle icon="Endereco" title="Sem destino, sem seta" textType="body2" bgColor="neutral_light" />
        <ShapeIconDoubleText
          icon="Escudo"
          bgColor="brand_primary_light"
          topText="Cobertura do veículo, numa linha que não cabe na tela"
          bottomText="100% da tabela FIPE"
          onPress={press}
        />
        <ShapeIconDoubleText
          icon="Calendario"
          bgColor="#BEF5DC"
          topText="Vencimento"
          topTextBold={false}
          bottomText="31 de agosto"
          bottomTextBold
        />
      </Sample>
      <Sample title="TextLine">
        <TextLine topLabel="Proprietária" bottomLabel="Maria Souza" onPress={press} />
        <TextLine
          topLabel={null}
          bottomLabel="Pedido 1042"
          iconLeftProps={{ icon: 'Boleto' }}
          tipProps={{ type: 'ALERT', text: 'Vence hoje' }}
        />
      </Sample>
      <Sample title="Carousel">
        <Carousel
          data={cards}
          renderItem={({ item }) => (
            <Card m="8px">
              <Typography type="button">{item}</Typography>
              <Typography type="caption">Em dia</Typography>
            </Card>
          )}
        />
      </Sample>
    </>
  );
};

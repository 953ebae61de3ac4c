import type { JustosCoverage, JustosPlan } from '@/api/insurance/justos';
import { RemoteSvg } from '@/components/media/RemoteSvg';
import { Box, colors, Icons, Row, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { currencyIntl } from '@/utils/money';

type CoveragesProps = { plan: JustosPlan; percentage: number };

/** A plan's coverage in three sections. A section without any coverage is left out. */
export const JustosCoverages = ({ plan, percentage }: CoveragesProps) => (
  <Box px="24px" pt="24px" style={{ gap: 16 }}>
    {SECTIONS.map(({ title, covers }) => {
      const held = covers.filter(({ flag }) => plan.coveragesSelected[flag]);
      return held.length > 0 ? (
        <Box key={title}>
          <Typography type="subtitle1" role="heading">
            {title}
          </Typography>
          {held.map((cover) => (
            <Cover key={cover.flag} {...cover} description={cover.description?.replace('%', `${percentage}%`)}>
              {cover.flag === 'collision' && <Deductible plan={plan} percentage={percentage} />}
            </Cover>
          ))}
        </Box>
      ) : null;
    })}
  </Box>
);

type CoverText = {
  flag: JustosCoverage;
  subtitle: string;
  drawing: string;
  /** The "%" is replaced by the covered percentage of the vehicle's price. */
  description?: string;
  features?: string[];
};

const Cover = ({ subtitle, drawing, description, features, children }: CoverText & { children?: React.ReactNode }) => (
  <Box mt="16px" style={{ gap: 8 }}>
    <Row alignItems="center" justifyContent="space-between" style={{ gap: 16 }}>
      <Typography type="subtitle2" flexShrink={1}>
        {subtitle}
      </Typography>
      {!useHasLittleRoom() && <RemoteSvg path={`service-screens/justos/${drawing}.svg`} width={80} height={64} />}
    </Row>
    {description ? <Typography>{description}</Typography> : null}
    <Box style={{ gap: 16 }}>
      {features?.map((text) => (
        <Row key={text} alignItems="center" style={{ gap: 8 }}>
          <Icons icon="Check" fill={colors.brand_primary_light} />
          <Typography color="neutral_dark" flexShrink={1}>
            {text}
          </Typography>
        </Row>
      ))}
      {children}
    </Box>
  </Box>
);

/** The insured person's share of a repair. */
const Deductible = ({ plan: { deductible }, percentage }: CoveragesProps) => (
  <>
    <Typography>
      {deductible && typeof deductible === 'number'
        ? `Cobertura para Perda Parcial com franquia de ${currencyIntl.format(deductible)} e `
        : ''}
      {`Cobertura para Perda Total de ${percentage}% da Tabela FIPE`}
    </Typography>
    {deductible ? (
      <Typography type="body2" color="brand_primary_darkest">
        {'Você pode '}
        <Typography type="body2" color="brand_primary_darkest" weight={700}>
          parcelar a franquia
        </Typography>
        {' se precisar'}
      </Typography>
    ) : null}
  </>
);

const LAWYER = ['Despesas com advogados'];

const SECTIONS: { title: string; covers: CoverText[] }[] = [
  {
    title: 'Sem perrengue',
    covers: [
      {
        flag: 'assistance24',
        subtitle: 'Assistências 24h',
        drawing: 'JustosAssistencia',
        features: ['Guincho com KMs ilimitados', 'Chaveiro', 'Pane seca e elétrica'],
      },
    ],
  },
  {
    title: 'Protegemos seu carro',
    covers: [
      {
        flag: 'theft',
        subtitle: 'Roubo e furto',
        drawing: 'JustosRouboEFurto',
        description: 'Pagamos % da Tabela FIPE em caso de roubo e furto total do veículo.',
      },
      {
        flag: 'fire',
        subtitle: 'Incêndio',
        drawing: 'JustosIncendio',
        description:
          'Cobertura para caso seu carro pegue fogo ou haja uma explosão acidental.\n\nCobrimos perda total e parcial.',
      },
      {
        flag: 'collision',
        subtitle: 'Colisões e desastres naturais',
        drawing: 'JustosColisoesEDesastres',
        description: 'Cobrimos danos ao seu carro como se:',
        features: [
          'Você bater em outro carro',
          'Você bater em postes, pilares, etc',
          'Outro carro bater em você',
          'Houver uma enchente',
        ],
      },
    ],
  },
  {
    title: 'Danos contra terceiros',
    covers: [
      {
        flag: 'corporalDamage',
        subtitle: 'Dano corporal',
        drawing: 'JustosDanosCorporais',
        description:
          'Cobrimos despesas médicas que você for obrigado a pagar para pessoas que não estão no seu carro, se o seu veículo causar o acidente.',
        features: LAWYER,
      },
      {
        flag: 'materialDamage',
        subtitle: 'Dano material',
        drawing: 'JustosDanosMateriais',
        description: 'Cobrimos as despesas dos danos para a outra  pessoa, caso seu veículo cause um acidente',
        features: LAWYER,
      },
    ],
  },
];

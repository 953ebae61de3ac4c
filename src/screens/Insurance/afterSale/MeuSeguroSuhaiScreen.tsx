import { sendEvent } from '@/analytics/analytics';
import { amplitudeClickSiteColisao } from '@/analytics/funnels/insurance';
import type { InsuranceOrder } from '@/api/insurance/insurance';
import { TryAgain } from '@/components/feedback/TryAgain';
import { openOutside } from '@/components/help/openOutside';
import { MaybeInsurancePolicyBadge, MaybePolicyDisclaimer } from '@/components/insurance/policyNotes';
import { policyLegalLine } from '@/config/insurance';
import { Box, Card, colors, Icons, Row, Separator, ShapeIconTitle, Typography } from '@/design-system';
import { ShapeIconRow } from '@/design-system/ShapeIconRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useMeuSeguro } from '@/hooks/insurance/useInsurancesSuhai';
import { usePolicyVehicleIdLast } from '@/hooks/insurance/usePolicy';
import { onlyDigits } from '@/utils/phone';

import { InsurancePage } from './InsurancePage';
import { useSuhaiNavigation } from './routes';

/** The current vehicle's insurance: its status, boletos, policy and phone numbers. */
export const MeuSeguroSuhaiScreen = () => (
  <InsurancePage headerTitle="Meu seguro" insurance={useMeuSeguro()} missing={NOT_INSURED}>
    {(insurance) => (
      <Box p="16px" style={{ gap: 16 }}>
        <Policy insurance={insurance} />
        <Papers insurance={insurance} />
        <Contacts {...insurance.policy?.contacts} />
        <Separator color="neutral_light" />
        <Typography type="caption" align="center" color="neutral_dark">
          {policyLegalLine}
        </Typography>
      </Box>
    )}
  </InsurancePage>
);

export const NOT_INSURED = 'Não encontramos um seguro ativo para este veículo.';

const Policy = ({ insurance }: { insurance: InsuranceOrder }) => {
  const { data: policy, isError, isFetching, refetch } = usePolicyVehicleIdLast(insurance);
  return (
    <>
      <Card>
        <ShapeIconRow icon="SuhaiIcon" iconColor="neutral_white" bgColor="partner_suhai" iconSize={32}>
          <Typography color="neutral_dark">Seguro Suhai</Typography>
          <Typography weight={700}>{insurance.planName?.replace('(sem guincho ilimitado) ', '')}</Typography>
        </ShapeIconRow>
        <MaybeInsurancePolicyBadge policy={policy} shouldShowAtivo />
      </Card>
      {isError && (
        <TryAgain text="Não conseguimos consultar a situação do seu seguro." onPress={refetch} isTrying={isFetching} />
      )}
      <MaybePolicyDisclaimer policy={policy} />
    </>
  );
};

const onDark = { iconColor: 'neutral_white', bgColor: 'neutral_darkest' } as const;
const onWhite = { bgColor: 'neutral_white', iconSize: 24 } as const;

const Papers = ({ insurance: { policy } }: { insurance: InsuranceOrder }) => {
  const navigation = useSuhaiNavigation();
  const openPolicy = () => {
    sendEvent('SUHAI_CLICOU_VER_MINHAS_APOLICES');
    navigation.navigate('PolicyPdfSuhai', { pdf: policy?.link });
  };
  return (
    <>
      <Card>
        <ShapeIconTitle
          {...onDark}
          icon="Boleto"
          title="Ver boletos"
          onPress={() => navigation.navigate('MeuSeguroAllInstallmentsScreen')}
        />
      </Card>
      {policy?.link ? (
        <Card>
          <ShapeIconTitle {...onDark} icon="Documento" title="Ver minha apólice" onPress={openPolicy} />
        </Card>
      ) : null}
    </>
  );
};

type Channels = NonNullable<NonNullable<InsuranceOrder['policy']>['contacts']>;

/** Each contact shows only if the insurer has sent it. */
const Contacts = ({ robberyAndTheftChannel, assistanceChannel, accidentChannel, ombudsmanChannel }: Channels) => {
  const report = () => {
    openOutside(accidentChannel);
    amplitudeClickSiteColisao();
  };
  return (
    <>
      {robberyAndTheftChannel || assistanceChannel ? (
        <Card y="16px">
          <Typography weight={700} role="heading">
            Telefones para atendimento 24h
          </Typography>
          <Phone
            icon="Warning"
            name="Roubo e furto"
            number={robberyAndTheftChannel}
            onCall={() => sendEvent('suhai_Clicou_Telefone_Roubo_e_Furto')}
          />
          <Phone
            icon="Guincho"
            name="Guincho e Assistência"
            number={assistanceChannel}
            onCall={() => sendEvent('suhai_Clicou_Telefone_Assistências')}
          />
          <Typography type="body2">Atendimento em todo país</Typography>
        </Card>
      ) : null}
      {accidentChannel ? (
        <Card y="16px">
          <Typography weight={700} role="heading">
            Para comunicar colisão
          </Typography>
          <ShapeIconTitle
            {...onWhite}
            icon="AutomovelErro"
            title="Registro de sinistro"
            textType="body2"
            onPress={report}
          />
          <Separator />
          <Typography type="body2">Atendimento em todo país</Typography>
        </Card>
      ) : null}
      {ombudsmanChannel ? (
        <Box px="16px" style={{ gap: 8 }}>
          <Row alignItems="center" style={{ gap: 16 }}>
            <Icons icon="Telefone" fill={colors.neutral_dark} />
            <Box flexShrink={1}>
              <Typography type="body2" weight={500} color="neutral_dark">
                Ouvidoria Suhai
              </Typography>
              <Typography weight={700} color="neutral_dark">
                {ombudsmanChannel}
              </Typography>
            </Box>
          </Row>
          <Typography type="body2">Segunda à sexta, das 8h às 18h.</Typography>
        </Box>
      ) : null}
    </>
  );
};

type PhoneProps = { icon: 'Warning' | 'Guincho'; name: string; number?: string; onCall: () => void };

const Phone = ({ icon, name, number, onCall }: PhoneProps) => {
  const digits = onlyDigits(number ?? '');
  const call = () => {
    openOutside(`tel:${digits}`);
    onCall();
  };
  return digits ? (
    <>
      <TouchArea role="link" aria-label={`${name}: ${number}`} onPress={call}>
        <ShapeIconRow {...onWhite} icon={icon} end={<Icons icon="DirecaoDir" />}>
          <Typography type="body2" color="neutral_dark">
            {name}
          </Typography>
          <Typography weight={700} color="neutral_dark">
            {number}
          </Typography>
        </ShapeIconRow>
      </TouchArea>
      <Separator />
    </>
  ) : null;
};

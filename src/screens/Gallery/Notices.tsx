import { HomeLicenseNotice } from '@/components/crlv/VehicleCrlv';
import { Accordion, Alert, Disclaimer, ShortStatus, Status, Tip } from '@/design-system';
import { StatusTypesArray } from '@/design-system/statusColors';
import { useDebits } from '@/hooks/debits/useDebits';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { Sample } from './Section';

const tips = ['SUCCESS', 'ATTENTION', 'ALERT', 'ERROR', 'CRITICAL', 'INFO', 'NEUTRAL', 'DISABLED'] as const;
const disclaimers = ['DARK', 'YELLOW', 'RED', 'INFO', 'ALERT', 'GREEN'] as const;
const accordions = ['OK', 'ERROR', 'NEUTRAL', 'WARNING'] as const;

const ignore = () => undefined;

const UnissuedDocument = () => {
  // The documents come with the debits.
  useDebits();
  return <HomeLicenseNotice state={useVehicle().data.uf} />;
};

export const Notices = () => (
  <>
    <Sample title="Tip">
      {tips.map((type) => (
        <Tip key={type} type={type} text={type} icon="Info" />
      ))}
      {tips.map((type) => (
        <Tip key={type} type={type} text={`${type}, outlined `} boldTextAtEnd="3" outlined />
      ))}
      <Tip type="#BEF5DC" text="#BEF5DC" />
      <Tip type="ATTENTION" text="fullWidth" icon="Relogio" fullWidth />
    </Sample>
    <Sample title="Alert">
      {tips.map((type) => (
        <Alert
          key={type}
          isOpen
          type={type}
          title={type}
          message="O licenciamento vence em dez dias."
          onClose={type === 'ALERT' ? ignore : undefined}
        />
      ))}
    </Sample>
    <Sample title="HomeLicenseNotice, com um veículo cujo documento não é emitido, como GOI8A19">
      <UnissuedDocument />
    </Sample>
    <Sample title="Disclaimer">
      {disclaimers.map((color) => (
        <Disclaimer key={color} color={color} text={`${color}: confira os dados antes de pagar.`} />
      ))}
      <Disclaimer
        type="secondary"
        color="YELLOW"
        text="secondary, com link."
        textEnhanced="<b>O prazo</b> conta a partir do pagamento."
        hasLink
        linkText="Saiba mais"
        linkIconName="DirecaoDir"
        onLinkPress={ignore}
      />
      <Disclaimer color="INFO" noIcon borderSize={4} text="noIcon, borderSize 4" />
    </Sample>
    <Sample title="Accordion">
      {accordions.map((type) => (
        <Accordion key={type} type={type} title={type} description="O que estava dobrado." />
      ))}
      <Accordion
        type="ERROR"
        title="Sempre aberto, com uma lista"
        isClosable={false}
        description={[{ value: 'Restrição judicial' }, { value: 'Alienação fiduciária' }]}
      />
    </Sample>
    <Sample title="Status">
      {StatusTypesArray.map((type) => (
        <Status key={type} type={type} text={type} onPress={type === 'INFO' ? ignore : undefined} />
      ))}
    </Sample>
    <Sample title="ShortStatus">
      {([...StatusTypesArray, 'LOADING'] as const).map((type) => (
        <ShortStatus key={type} type={type} text={type} onPress={type === 'SUCCESS' ? ignore : undefined} />
      ))}
      <ShortStatus type="ERROR" text="hideInfos" hideInfos onPress={ignore} />
    </Sample>
  </>
);

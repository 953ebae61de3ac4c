import { Box, Button, colors, InformativeButton, Link, Tag } from '@/design-system';

import { Sample } from './Section';
import { useCounter } from './useCounter';

const types = ['primary', 'secondary', 'tertiary'] as const;
const looks = {
  'só texto': {},
  outlined: { outlined: true },
  contained: { contained: true },
  fullWidth: { fullWidth: true },
  'outlined, disabled': { outlined: true, disabled: true },
  'contained, disabled': { contained: true, disabled: true },
  'contained, isLoading': { contained: true, isLoading: true },
};

/** Yellow text is only readable on a dark background. */
const isForDark = (type: string, look: object) =>
  type === 'secondary' && !('contained' in look || 'fullWidth' in look || 'disabled' in look);

export const Buttons = () => {
  const [presses, press] = useCounter();
  return (
    <>
      {types.map((type) => (
        <Sample key={type} title={`Button ${type}`}>
          {Object.entries(looks).map(([name, look]) =>
            isForDark(type, look) ? (
              <Box key={name} p="8px" bg={colors.neutral_darkest}>
                <Button type={type} {...look} text={`${name}, sobre escuro`} onPress={press} />
              </Box>
            ) : (
              <Button key={name} type={type} {...look} icon="Automovel" text={name} onPress={press} />
            ),
          )}
        </Sample>
      ))}
      <Sample title="Button flat">
        <Button type="flat" icon="Automovel" text="flat" onPress={press} />
      </Sample>
      <Sample title="Button só com ícone, e com um texto longo">
        <Button icon="SetaEsquerda" onPress={press} />
        <Button contained text="Continuar com o pagamento de todos os débitos do veículo" onPress={press} />
      </Sample>
      <Sample title={`InformativeButton: ${presses} toques`}>
        <InformativeButton text="O que muda no licenciamento deste ano?" onPress={press} />
      </Sample>
      <Sample title="Link">
        <Link type="DARK" text="Saiba mais" icon="DirecaoDir" onPress={press} />
        <Box bg={colors.neutral_darkest} p="16px">
          <Link type="LIGHT" text="LIGHT, com retorno ao toque" icon="Info" withFeedback onPress={press} />
        </Box>
        <Link type="DARK" text="disabled" icon="DirecaoDir" disabled onPress={press} />
      </Sample>
      <Sample title="Tag">
        <Box flexDirection="row" style={{ gap: 12 }}>
          <Tag text="Todos" isActive onPress={press} />
          <Tag text="Multas" onPress={press} />
        </Box>
      </Sample>
    </>
  );
};

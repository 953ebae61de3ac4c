import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import { getTransactionId } from '@/api/tracing/tracing';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { Accordion, Box, Icons, Row, Typography } from '@/design-system';
import { storedCrlvPermission } from '@/hooks/crlv/useCrlvPermission';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { requestPermission } from '@/push/validateSelfie';
import { validateCPF } from '@/utils/documents';

import { type CheckResult, nameFailure, SelfieCheck } from './SelfieCheck';

const EVENTS = {
  opened: 'VISUALIZOU_A_TELA_DE_AUTH_CRLV',
  pressed: 'CLICOU_EM_TIRAR_FOTO_PARA_AUTH_DE_CRLV',
  camera: 'DECISAO_DO_USUARIO_PERMISSAO_ACESSO_CAMERA_CRLV',
  location: 'DECISAO_DO_USUARIO_PERMISSAO_ACESSO_LOCALIZACAO_CRLV',
} as const;

const LENGTH = 11;

/** The vehicle's owner proves their identity before they buy the digital document. */
export const SelfieAuthInstructionsCRLV = () => {
  const navigation = useNavigation();
  const { user } = useUser().data;
  const { name } = useDriverLicense().data;
  const { licensePlate } = useVehicle().data;
  // The CPF is only kept on this screen.
  const [cpf, setCpf] = useState('');
  const [hadFailed] = useState(() => storedCrlvPermission.get(licensePlate) === 'ERROR');
  const isWrong = cpf.length === LENGTH && !validateCPF(cpf);

  const show = (status: 'ERROR' | 'CREATED') =>
    navigation.dispatch(StackActions.replace('CRLVPermissionFallback', { status }));

  useEffect(() => {
    if (hadFailed) navigation.dispatch(StackActions.replace('CRLVPermissionFallback', { status: 'ERROR' }));
  }, [hadFailed, navigation]);

  const send = async (encrypted: string) => {
    const inputs = { phone: user.phone ?? '', userIp: 'N/A', cpf, name: name || user.name || '', encrypted } as const;
    const { status } = await requestPermission(
      { resourceId: 0, resourceDomain: 'CPF', feature: 'vehicle:crlv-emission', level: 'NA', inputs },
      { useCase: 'BIOMETRIC_AUTH_FOR_CRLV', transactionId: getTransactionId() },
    );
    return status;
  };

  const end = ({ hasFailed, status, error }: CheckResult) => {
    if (hasFailed) sendEventAndBraze('AUTH_CRLV_ERROR', { STATUS_DO_ERRO: nameFailure(error) });
    else sendEventAndBraze('AUTH_CRLV_CRIADO_COM_SUCESSO', { STATUS: status });
    const outcome = hasFailed ? 'ERROR' : 'CREATED';
    storedCrlvPermission.set(licensePlate, outcome);
    show(outcome);
  };

  if (hadFailed) return null;
  return (
    <SelfieCheck
      title={'Para continuar você\ndeve tirar uma foto\nsua'}
      events={EVENTS}
      buttonText="Continuar para foto"
      startText="Ok, entendi"
      disabled={cpf.length < LENGTH || isWrong}
      firstStep="Buscando os dados do seu documento"
      send={send}
      onEnd={end}
    >
      <Row alignItems="center" mb="16px">
        <Icons icon="Pessoa" />
        <Typography ml="8px" flexShrink={1}>
          Também vamos precisar do seu CPF
        </Typography>
      </Row>
      <PrimaryInput
        useMask
        occlude
        type="cpf"
        placeholder="Número do CPF"
        keyboardType="number-pad"
        value={cpf}
        onChangeText={(_, digits) => setCpf(digits)}
        error={isWrong}
        errorMsg="CPF inválido"
      />
      <Box mt="24px">
        <Accordion
          type="WARNING"
          isClosable={false}
          title="Porque pedimos autenticação"
          description="Para garantir a segurança da emissão do CRLV Digital e dos seus dados, precisamos validar a sua identidade antes de continuar com o pagamento do documento"
        />
      </Box>
    </SelfieCheck>
  );
};

import { useState } from 'react';

import { DeleteAccountButton } from '@/components/forms/DeleteAccountButton';
import { DropdownMenu } from '@/components/forms/DropdownMenu';
import { Fieldset } from '@/components/forms/Fieldset';
import { HeaderText } from '@/components/forms/HeaderText';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { TarvioCnpj } from '@/components/forms/TarvioCnpj';
import { VehicleInput } from '@/components/forms/VehicleInput';
import { useDropdownMenu } from '@/hooks/autofill/useDropdownMenu';
import { defaultDropDownItem } from '@/utils/dropdownItem';
import { states } from '@/utils/states';

import { Sample } from './Section';

/** The fields of the older screens. Here, the screen keeps their values. */
export const OlderForms = () => {
  const [name, setName] = useState('');
  const [cpf, setCpf] = useState('');
  const [areaCode, setAreaCode] = useState('');
  const [phone, setPhone] = useState('');
  const [plate, setPlate] = useState('');
  const state = useDropdownMenu([...defaultDropDownItem('Escolha o estado'), ...states]);
  const ignore = () => undefined;

  return (
    <>
      <Sample title="PrimaryInput: livre, CPF, com erro">
        <PrimaryInput placeholder="Nome" value={name} onChangeText={setName} />
        <PrimaryInput
          useMask
          type="cpf"
          placeholder="CPF"
          keyboardType="number-pad"
          value={cpf}
          onChangeText={setCpf}
        />
        <PrimaryInput placeholder="E-mail" value="maria@" onChangeText={ignore} error errorMsg="E-mail inválido" />
      </Sample>
      <Sample title="Fieldset com os campos do telefone">
        <Fieldset label="Telefone">
          <PrimaryInput
            useMask
            mask="999"
            placeholder="DDD"
            keyboardType="number-pad"
            value={areaCode}
            onChangeText={setAreaCode}
            bottomMargin
          />
          <PrimaryInput
            useMask
            type="cel-phone"
            placeholder="Número"
            keyboardType="number-pad"
            value={phone}
            onChangeText={setPhone}
          />
        </Fieldset>
      </Sample>
      <Sample title="VehicleInput: campo, com erro, só aparência">
        <VehicleInput
          label="Placa do veículo"
          rightLabel="Veículo atual: ABC1D23"
          placeholder="AAA0A00"
          maxLength={7}
          autoCapitalize="characters"
          value={plate}
          onChangeText={setPlate}
        />
        <VehicleInput label="Placa do veículo" value="ABC12" onChangeText={ignore} error errorMsg="Placa inválida" />
        <VehicleInput fakeInput label="Placa do veículo" textValue="ABC1D23" onPress={ignore} />
      </Sample>
      <Sample title="DropdownMenu: com borda, sem borda, desativado">
        <DropdownMenu label="Estado" variant="outlined" {...state} />
        <DropdownMenu label="Estado" selectedValue="SP" onValueChange={ignore} />
        <DropdownMenu label="Estado" selectedValue="SP" disabled />
      </Sample>
      <Sample title="HeaderText, DeleteAccountButton, TarvioCnpj">
        <HeaderText header="Qual é a sua placa?" subheader="Assim buscamos os débitos do veículo." />
        <DeleteAccountButton text="Apagar" onPress={ignore} />
        <TarvioCnpj />
      </Sample>
    </>
  );
};

import { useState } from 'react';

import { CheckBox, Chips, RadioButton, Row, Typography } from '@/design-system';

import { Sample } from './Section';

const installments = ['1x', '3x', '6x', '12x', '24x', '36x', '48x'];

export const Controls = () => {
  const [isChecked, setChecked] = useState(true);
  const [option, setOption] = useState('12x');
  const toggle = () => setChecked(!isChecked);

  return (
    <>
      <Sample title="CheckBox: marcada, desmarcada, desativadas">
        <Row alignItems="center" style={{ gap: 24 }}>
          <CheckBox aria-label="Marcada" isChecked={isChecked} onPress={toggle} />
          <CheckBox aria-label="Desmarcada" isChecked={!isChecked} onPress={toggle} />
          <CheckBox aria-label="Desativada, marcada" isChecked disabled onPress={toggle} />
          <CheckBox aria-label="Desativada" disabled onPress={toggle} />
        </Row>
      </Sample>
      <Sample title="RadioButton: escolhido, livre, desativados">
        <Row alignItems="center" style={{ gap: 24 }}>
          <RadioButton aria-label="Escolhido" isChecked={isChecked} onPress={toggle} />
          <RadioButton aria-label="Livre" isChecked={!isChecked} onPress={toggle} />
          <RadioButton aria-label="Desativado, escolhido" isChecked disabled onPress={toggle} />
          <RadioButton aria-label="Desativado" disabled onPress={toggle} />
        </Row>
      </Sample>
      <Sample title="Chips">
        <Chips options={installments} selectedOption={option} onSelect={setOption} />
        <Typography type="caption">{`Em ${option}`}</Typography>
      </Sample>
    </>
  );
};

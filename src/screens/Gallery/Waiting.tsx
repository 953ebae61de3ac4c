import { useState } from 'react';

import { AnimatedLoader } from '@/components/loaders/AnimatedLoader';
import { HomeLoadingVehicle } from '@/components/loaders/HomeLoadingVehicle';
import { Loader } from '@/components/loaders/Loader';
import { VehicleLoading } from '@/components/loaders/VehicleLoading';
import { Button, Typography } from '@/design-system';

import { Sample } from './Section';

const TEXTS = ['Buscando dados do seu veículo', 'Analisando as informações da placa', 'Só mais um instante...'];

const ends = { 'Com sucesso': { success: true }, 'Com erro': { error: true }, 'Sem fim próprio': {} };

export const Waiting = () => {
  const [running, setRunning] = useState<keyof typeof ends | 'Loader'>();
  const [end, setEnd] = useState<{ success?: boolean; error?: boolean }>({});
  const [closed, setClosed] = useState(0);

  const run = (name: keyof typeof ends) => {
    setRunning(name);
    setEnd(ends[name]);
    setTimeout(setRunning, 5000, undefined);
  };

  return (
    <>
      <Sample title="AnimatedLoader, Loader">
        {(Object.keys(ends) as (keyof typeof ends)[]).map((name) => (
          <Button key={name} outlined text={name} onPress={() => run(name)} />
        ))}
        <Button
          outlined
          text="Loader"
          onPress={() => {
            setRunning('Loader');
            setTimeout(setRunning, 2000, undefined);
          }}
        />
        <Typography>{`Fechado ${closed} vezes`}</Typography>
        <AnimatedLoader
          isVisible={Boolean(running && running !== 'Loader')}
          {...end}
          stepsString={TEXTS}
          onRequestClose={() => setClosed(closed + 1)}
        />
        <Loader visible={running === 'Loader'} />
      </Sample>
      <Sample title="HomeLoadingVehicle, VehicleLoading">
        <HomeLoadingVehicle />
        <VehicleLoading disableTitle />
      </Sample>
    </>
  );
};

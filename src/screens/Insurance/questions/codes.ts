/** The insurers' codes for the answers. */

/** Is the vehicle in a closed place at night? */
export const Pergunta1 = {
  SIM_GARAGEM_RESIDENCIA: 1,
  SIM_GARAGEM_CONDOMINIO_FECHADO: 2,
  SIM_ESTACIONAMENTO: 3,
  NAO: 4,
} as const;

/** Where is it while its driver works? */
export const Pergunta2 = {
  NAO_UTILIZA_PARA_IR_AO_LOCAL_DE_TRABALHO: 1,
  UTILIZA_E_GUARDA_NO_LOCAL_DE_TRABALHO: 2,
  UTILIZA_MAS_NAO_GUARDA_QUANDO_EM_TRABALHO: 3,
} as const;

/** And while they are at school? */
export const Pergunta3 = {
  NAO_UTILIZA_PARA_IR_A_ESCOLA: 1,
  UTILIZA_PARA_IR_A_ESCOLA_E_GUARDA_EM_ESTACIONAMENTO: 2,
  UTILIZA_PARA_IR_A_ESCOLA_MAS_NAO_GUARDA_EM_ESTACIONAMENTO: 3,
} as const;

export const MaritalStatus = { casado: 1, solteiro: 2, outros: 3 } as const;

export const Gender = { feminino: 1, masculino: 2 } as const;

const reais = new Intl.NumberFormat('pt-BR', { style: 'currency', currency: 'BRL' });

/** Centavos as "R$ 1.234,56". */
export const formatAmount = (centavos: number) => reais.format(centavos / 100);

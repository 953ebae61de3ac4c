import { Hono } from 'hono';

/** The city for a postal code, by its first digit. */
const cities = [
  ['São Paulo', 'SP'],
  ['Santos', 'SP'],
  ['Rio de Janeiro', 'RJ'],
  ['Belo Horizonte', 'MG'],
  ['Salvador', 'BA'],
  ['Recife', 'PE'],
  ['Fortaleza', 'CE'],
  ['Brasília', 'DF'],
  ['Curitiba', 'PR'],
  ['Porto Alegre', 'RS'],
] as const;

const streets = ['Rua das Palmeiras', 'Avenida Brasil', 'Rua Sete de Setembro', 'Travessa do Comércio'];

/** The public look-up of postal codes. Every code has an address, except those that begin with "00". */
export const postalCode = () =>
  new Hono().get('/ws/:code{\\d{8}}/json/', (context) => {
    const code = context.req.param('code');
    if (code.startsWith('00')) return context.json({ erro: true });
    const [localidade, uf] = cities[Number(code[0])]!;
    const logradouro = streets[Number(code) % streets.length];
    return context.json({ cep: code.replace(/(\d{5})/, '$1-'), logradouro, bairro: 'Centro', localidade, uf });
  });

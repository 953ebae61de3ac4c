import { Hono } from 'hono';

/** By a code's first digit, the city that it is taken to lie in. */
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

/** The public postal-code lookup. Every code has an address but those that begin with "00", which no place has. */
export const postalCode = () =>
  new Hono().get('/ws/:code{\\d{8}}/json/', (context) => {
    const code = context.req.param('code');
    if (code.startsWith('00')) return context.json({ erro: true });
    const [localidade, uf] = cities[Number(code[0])]!;
    const logradouro = streets[Number(code) % streets.length];
    return context.json({ cep: code.replace(/(\d{5})/, '$1-'), logradouro, bairro: 'Centro', localidade, uf });
  });

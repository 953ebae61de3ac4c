import { HttpError } from '@/platform/http';

import { readChangePlateRefusal } from './changePlateRefusal';

const refused = (status?: number, data: unknown = {}) =>
  readChangePlateRefusal(
    new HttpError('', { method: 'GET', path: '' }, status ? { status, data } : undefined),
    'ABC1234',
  );

it.each([
  [303, 'Estamos com dificuldade para encontrar a placa', 'Informar Renavam', true],
  [403, 'Limite de consulta de placas', 'Ok, Entendi', false],
  [404, 'Ops! Ainda não atendemos no seu estado!', 'Tentar novamente', true],
  [410, 'Ops! Parece que seu carro foi reemplacado', 'Valeu, Tarvio!', false],
  [500, 'Ops! Algo deu errado...', 'Tentar novamente', true],
  [undefined, 'Ops! Algo deu errado...', 'Tentar novamente', true],
])('tells a refusal in our words, with its way on (%s)', (status, title, button, canCancel) => {
  const plate = status === 403 ? undefined : 'ABC1234';
  expect(refused(status)).toMatchObject({ title, button, canCancel, plate });
});

it('prefers the service’s words where both are there, but always tells the new plate', () => {
  const say = (title: string, msg: string) => ({ error: { user_error: { title, msg } } });
  expect(refused(404, say('Bahia', 'Ainda não'))).toMatchObject({ title: 'Bahia', text: 'Ainda não' });
  expect(refused(404, say('Bahia', '')).title).toBe('Ops! Ainda não atendemos no seu estado!');
  expect(refused(404, { user_error_title: 'Bahia', user_error_msg: 'Ainda não' }).title).toBe('Bahia');
  expect(refused(410, { ...say('Nova placa', 'Veja'), data: { placa: 'ABC1C34' } })).toMatchObject({
    title: 'Nova placa',
    text: expect.stringMatching(/ABC1C34$/),
    converted: { licensePlate: 'ABC1C34' },
  });
});

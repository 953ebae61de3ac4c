/** The texts with which people recommend the app, unless remote values replace them. */
export const referralDefault = (url: string) => ({
  ...referralTitles,
  url,
  greeting_name: '{{nome_remetente}} está indicando',
  greeting_anon: 'Eu estou indicando',
  message: `
o Vuziz Udo do Tarvio para você:

📃 Verificar e pagar suas multas
😎 Atualizar seu Licenciamento
🚙 Obter o CRLV digital
😌 Quitar seu IPVA
💵 Conferir a tabela FIPE
🛡️ Contratar seguro veicular
💲 Fazer um empréstimo

Aproveite para simplificar a sua vida, motorista! 😉

Baixe gratuitamente o Tarvio, clicando no link: ${url}
`,
});

export const referralTitles = {
  title: 'Compartilhe com amigos',
  descr: 'Ajude os seus amigos e familiares a resolverem tudo em um só lugar',
};

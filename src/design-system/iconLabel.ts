import type { IconName } from './Icons';

/** Icons whose names don't say what a press on them does. */
const labels: { [Name in IconName]?: string } = {
  SetaEsquerda: 'Voltar',
  SetaDireita: 'Avançar',
  DirecaoDir: 'Abrir',
  Notificacao: 'Notificações',
  Notificacoes: 'Notificações',
  Pessoa: 'Perfil',
  Info: 'Informações',
  Lixo: 'Excluir',
  Busca: 'Buscar',
  Download: 'Baixar',
  Reload: 'Atualizar',
};

/** The name that screen readers say for a button with an icon and no text. */
export const iconLabel = (icon: IconName) => labels[icon] ?? icon;

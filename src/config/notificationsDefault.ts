export const NOTIFICATIONS_DEFAULT: { themes: Record<string, { icon?: string }> } = {
  themes: {
    DEFAULT: { icon: 'Estrela' },
    ENGAJAMENTO: { icon: 'Estrela' },
    RENTABILIZACAO: { icon: 'Multa' },
    INFORMACAO: { icon: 'Info' },
    PESQUISA: { icon: 'PessoaAdd' },
    TRANSACIONAL: { icon: 'Compra' },
    CONTEUDO: { icon: 'Ajuda' },
  },
};

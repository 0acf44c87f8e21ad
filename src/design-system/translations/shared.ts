// Apart from the other texts, for the login draws fields too and is to start quickly.

export const Common = {
  default: { loading: 'Carregando, aguarde', close: 'Fechar', remove: 'Remover' },
};

export const Form = {
  default: { required: 'Campo obrigatório', submit: 'Continuar', help: 'Ajuda' },
};

export const maskTexts = {
  error: {
    cpf: 'O CPF é inválido',
    cnpj: 'O CNPJ é inválido',
    email: 'O e-mail é inválido',
    cep: 'CEP inválido',
    date: 'Data inválida',
    creditCard: 'Verifique o número do cartão. Mín. 14 dígitos',
  },
};

// What the editors of the sandbox bank have published for the profile.

const response = {
  geral: 'Notificações, biometria e valores na tela',
  cadastro: 'Telefones, e-mails e endereços',
  privacidade: 'Como o banco usa seus dados',
};

export const published = { 'perfil-configuracoes': [{ resumo: JSON.stringify([{ response }]) }] };

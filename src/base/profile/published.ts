// Sample texts for the profile, as the bank's editors would publish them.

const response = {
  geral: 'Notificações, biometria e valores na tela',
  cadastro: 'Telefones, e-mails e endereços',
  privacidade: 'Como o banco usa seus dados',
};

export const published = { 'perfil-configuracoes': [{ resumo: JSON.stringify([{ response }]) }] };

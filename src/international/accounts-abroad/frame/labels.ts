import type { Labels } from '../labels/own';

export const frameLabels = {
  voltar: ['Voltar', 'Back'],
  naoCarregou: ['Não foi possível carregar', 'This could not be loaded'],
  tentarDeNovo: ['Tentar de novo', 'Try again'],
  entrarDeNovo: ['Entrar de novo', 'Log in again'],
} satisfies Labels;

/*
 * Holds the texts that the area's screens and messages share, each as a pair with Portuguese first
 * and English second.
 */
import type { Labels } from '../labels/own';

/**
 * `satisfies` checks the pairs but keeps the exact keys in the type, which a plain annotation
 * could lose.
 */
export const frameLabels = {
  voltar: ['Voltar', 'Back'],
  naoCarregou: ['Não foi possível carregar', 'This could not be loaded'],
  warning: ['Atenção', 'Attention'],
  erroConexao: [
    'Não conseguimos falar com o banco. Confira sua conexão e tente de novo.',
    'We could not reach the bank. Check your connection and try again.',
  ],
  erroSessao: ['Sua sessão terminou. Entre de novo.', 'Your session has ended. Log in again.'],
  erroGeral: ['Não foi possível concluir. Tente de novo mais tarde.', 'This could not be completed. Try again later.'],
  cancelar: ['Cancelar', 'Cancel'],
  confirmar: ['Confirmar', 'Confirm'],
  fechar: ['Fechar', 'Close'],
} satisfies Labels;

/*
 * Holds the texts of the account screens, each as a Portuguese and English pair in that order.
 * `satisfies` checks them against `Labels` but keeps the exact keys in the type.
 */
import type { Labels } from '../labels/own';

export const accountLabels = {
  saldoEAtividade: ['Saldo e atividade', 'Balance and activity'],
  ultimosLancamentos: ['Últimos lançamentos', 'Latest entries'],
  verTudo: ['Ver tudo', 'See all'],
  semLancamentos: ['Nenhum lançamento', 'No entries'],
  semLancamentosTexto: ['Escolha outro mês para ver o que entrou e saiu.', 'Choose another month to see what came and went.'],
  escolhaConta: ['Com qual conta você quer continuar?', 'Which account do you want to use?'],
  trocarConta: ['Trocar de conta', 'Change account'],
} satisfies Labels;

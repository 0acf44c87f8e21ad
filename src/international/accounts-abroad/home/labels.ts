/*
 * Holds the home feature's texts, which own.ts merges with those of the other features.
 */
import type { Labels } from '../labels/own';

/**
 * The order in each pair matters: completeRotulos takes the first text for languages starting with
 * "pt" and the second for any other. Using satisfies checks the pairs but keeps the exact keys,
 * from which Rotulo is derived.
 */
export const homeLabels = {
  ola: ['Olá', 'Hello'],
  transferencias: ['Transferências', 'Transfers'],
  smsGerenciarNumeros: ['Celulares para SMS', 'Phones for text messages'],
  menu: ['Menu', 'Menu'],
  maisUsados: ['Mais usados', 'Most used'],
  todosOsServicos: ['Todos os serviços', 'All services'],
  servicos: ['Serviços', 'Services'],
  minhasTransferencias: ['Minhas transferências', 'My transfers'],
  menuVazio: ['O menu está vazio agora', 'The menu is empty right now'],
  perfilESeguranca: ['Perfil e segurança', 'Profile and security'],
  perfilESegurancaTexto: ['Biometria, contas deste telefone e ajuda', 'Biometrics, accounts on this phone and help'],
  mostrarValores: ['Mostrar valores', 'Show amounts'],
  ocultarValores: ['Ocultar valores', 'Hide amounts'],
  sair: ['Sair', 'Log out'],
  sairTexto: ['Você volta para a tela de acesso.', 'You will return to the login.'],
} satisfies Labels;

/*
 * Reports the two analytics events of the password tips: a click on the advance button, with the
 * caller's value, and an error, with the details that the caller passes.
 */
import { track } from '@/core/analytics';

const PAGE = { ACCOUNT: { PASSWORD: { HINT: 'CONTA_SENHA_DICAS' } } };
const CATEGORY = { INTERACTION: { CLIENT: 'INTERACAO_CLIENTE' }, ERROR: { CLIENTE: 'ERRO_CLIENTE' } };

export const sendEventAvancar = (value: string) =>
  track({
    category: CATEGORY.INTERACTION.CLIENT,
    action: 'CLIQUE',
    name: PAGE.ACCOUNT.PASSWORD.HINT,
    params: { identificador: 'BOTAO_AVANCAR', valor: value },
  });

export const sendEventError = (params: object) =>
  track({ category: CATEGORY.ERROR.CLIENTE, action: 'ERROR', name: PAGE.ACCOUNT.PASSWORD.HINT, params });

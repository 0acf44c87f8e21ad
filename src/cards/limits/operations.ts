import { type Effect, gateway, mayFindNothing } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../credential/operations';
import type { CardKey } from '../store/operations';

const mbp = gateway('mbp');

/** Amounts are in reais. */
interface CustomLimit {
  /** The limit chosen by the customer, or 0 if they haven't chosen one. */
  valorLimiteContaCartao?: number;
  /** The limit granted by the bank. */
  valorLimiteMaximo?: number;
  /** "S" if the account shares one limit with the customer's other cards. */
  indicadorParticipanteLimiteUnico?: string;
}

export const getCustomLimitsRequest = mbp.post<CardKey, CustomLimit>('v1/limite-personalizado/consulta', mayFindNothing);

export interface AdditionalCardLimit {
  quatroUltimosDigitosCartao: string;
  nomePersonalizadoPortador: string;
  /** In reais. */
  valorLimite: number;
}

export const additionalLimitConsult = mbp.get<
  { numeroContaCartao: number },
  { listaItemLimiteAdicionais?: AdditionalCardLimit[] }
>('v1/limite-personalizado/adicionais');

export interface Change {
  numeroContaCartao: number;
  indicadorParticipanteLimiteUnico: string;
  entradaValidacaoSenha6: EntradaValidacaoSenha6;
}

export const requestCustomLimit = mbp.post<Change & { valorLimiteContaCartao: number }, Effect>('v1/limite-personalizado', {
  mayBeEmpty: true,
});

export const requestAdditionalLimits = mbp.post<Change & { listaItemLimiteAdicionais: AdditionalCardLimit[] }, Effect>(
  'v1/limite-personalizado/adicionais/alteracao',
  { mayBeEmpty: true },
);

export interface Term {
  termoAssinado: boolean;
  preTermo: string;
  Termo: string;
}
export const requestTermSignatureStatus = mbp.get<void, { assinaturaTermo: Term }>('v1/limite-personalizado/termo', {
  empty: 'Não foi possível consultar o termo de limite.',
});

export const requestTermSignature = mbp.post<void, Effect>('v1/limite-personalizado/termo/assinatura', { mayBeEmpty: true });

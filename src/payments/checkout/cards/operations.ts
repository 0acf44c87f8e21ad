import { gateway } from '@/core/request';

const cck = gateway('cck');

/** Values of `codigoEstadoPlastico`. */
export const CARD_STATE = {
  /** A card of this bank. */
  VIP: 'VIP',
  /** The bank has charged a small amount, which the customer still has to enter. */
  DESAFIO_SOLICITADO: 'DESAFIO_SOLICITADO',
  /** The card is saved but has to be confirmed again. */
  TOKENIZADO: 'TOKENIZADO',
  VALIDADO: 'VALIDADO',
  ERROR: 'ERROR',
  DESCONHECIDO: 'DESCONHECIDO',
} as const;

export interface CardRecord {
  /** 0 for cards of this bank, which the customer doesn't have to save. */
  numeroSequencialPlasticoUsuario: number;
  /** Complete or masked. */
  numeroPlastico?: string | number;
  nomeBandeiraPlastico: string;
  nomeAdministradorCartao: string;
  /** The name printed on the card. */
  nomePersonalizado?: string;
  cardHolder?: string;
  codigoEstadoPlastico: string;
  /** In reais, only for cards of this bank. */
  valorLimiteDisponivel?: number;
}

export type SavedCard = Pick<CardRecord, 'numeroSequencialPlasticoUsuario'>;

interface TypedCard {
  numeroPlastico: string;
  nomePortador: string;
  mesValidade: number;
  anoValidade: number;
  cvv: string;
}

/** The bank encrypts the code, so that the application doesn't need a key. */
interface Encrypted {
  cvvCriptografado: string;
}

export const listCards = cck.post<void, CardRecord[], { listaPlastico?: CardRecord[] }>('v1/cartao/listarPlasticos', {
  read: ({ listaPlastico = [] }) => listaPlastico,
});
export const saveCard = cck.post<TypedCard, CardRecord & Encrypted>('v1/cartao/incluirPlastico', { changes: true });
export const deleteCard = cck.post<SavedCard, object>('v1/cartao/excluirPlastico', { mayBeEmpty: true });
export const validateCardCvv = cck.post<SavedCard & { cvv: string }, Encrypted>('v1/cartao/validarCvv', {
  empty: 'Não foi possível conferir o código. Tente de novo.',
});
export const startCardRevalidation = cck.post<SavedCard & Encrypted, object>('v1/cartao/solicitarDesafio', { mayBeEmpty: true });
export const answerChallenge = cck.post<SavedCard & { valorDesafio: number }, CardRecord>('v1/cartao/responderDesafio', {
  changes: true,
});

import { gateway } from '@/core/request';

const cck = gateway('cck');

/** `codigoEstadoPlastico` */
export const CARD_STATE = {
  /** One of the bank's own. */
  VIP: 'VIP',
  /** The bank has made a small charge, whose amount the holder has yet to tell. */
  DESAFIO_SOLICITADO: 'DESAFIO_SOLICITADO',
  /** It is saved, but its proof has run out. */
  TOKENIZADO: 'TOKENIZADO',
  VALIDADO: 'VALIDADO',
  ERROR: 'ERROR',
  DESCONHECIDO: 'DESCONHECIDO',
} as const;

export interface CardRecord {
  identificadorCartao: string;
  /** 0: the customer didn't save it, it is one of the bank's own. */
  numeroSequencialPlasticoUsuario: number;
  /** Whole or masked. */
  numeroPlastico?: string | number;
  nomeBandeiraPlastico?: string;
  nomeAdministradorCartao?: string;
  /** As printed on it. */
  nomePersonalizado?: string;
  cardHolder?: string;
  codigoEstadoPlastico: string;
  /** In reais, of the bank's own. */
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

/** The bank encrypts a code for its one card, so the application holds no key. */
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

import { type Effect, gateway, listOrNothing, telling } from '@/core/request';
import type { DeliveryAddress } from '@/journeys/address/delivery';
import type { EntradaValidacaoSenha6 } from '../credential/operations';
import type { CardRecord } from '../store/operations';

/** The yearly cost of an additional card. Amounts are in reais. */
export interface Annuity {
  quantidadeParcelaAdicional: number;
  valorParcelaAdicional: number;
}

interface AdditionalCard extends Partial<Pick<CardRecord, 'numeroPlastico' | 'indicadorBloqueioProvisorio'>> {
  nomePersonalizadoPortador: string;
  quatroUltimosDigitosCartao: string;
  valorLimite: number;
  textoSituacao: string;
}

export interface Bearer {
  nome: string;
  /** Digits only. */
  cpf: string;
  /** "DD/MM/YYYY" */
  dataNascimento: string;
}

type Account = { numeroContaCartao: number };

const mbp = gateway('mbp');
const empty = 'Os cartões adicionais estão indisponíveis no momento.';

export const getAnnuity = mbp.get<Account, Annuity>('v1/conta-cartao/anuidade', telling('quantidadeParcelaAdicional', empty));

export const requestAdditionalCards = mbp.get<Account, AdditionalCard[]>('v1/conta-cartao/adicional', listOrNothing);

/** Fails with the reason if this person can't have a card on the account. Returns the addresses that the card can be sent to. */
export const checkBearer = mbp.post<Account & Bearer, { enderecos?: DeliveryAddress[] }>('v1/conta-cartao/adicional/portador', {
  empty,
});

export const requestAdditionalCard = mbp.post<
  Account & Bearer & { valorLimite: number; seqEnd?: number; entradaValidacaoSenha6: EntradaValidacaoSenha6 },
  Effect
>('v3/conta-cartao/adicional/solicitar', { mayBeEmpty: true });

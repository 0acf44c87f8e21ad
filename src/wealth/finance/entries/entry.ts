import { type Cents, Money } from '@/core/text';
import { today } from '@/design-system/calendar/months';
import type { Nature, YesNo } from '../shared/gateway';

/** Identifies an entry. */
export interface EntryKey {
  numeroTransacaoInstituicaoParticipante: number;
  /** How the entry was added. "D" means that it is part of another one. */
  codigoTransacaoInclusao: string;
}

/** A payment into or out of an account or card, at this or another connected bank. */
export interface FinanceEntry extends EntryKey {
  /** "M" if the customer has added it. */
  indicadorTransacaoInclusao?: string;
  codigoNaturezaContabilTransacao: string;
  /** In reais, without a sign. */
  valorTransacao?: number;
  textoDescricaoTransacao: string;
  /** "YYYY-MM-DD" */
  dataTransacao: string;
  codigoGrupoCategoriaTransacao: number;
  codigoCorGrupoCategoria?: string;
  nomeGrupo?: string;
  codigoCategoria?: number;
  nomeCategoria?: string;
  /** For example "PIX" or "BOLETO". */
  codigoTipoTransacao?: string;
  /** "9" for cards. */
  codigoOrigemTransacao?: string;
  codigoAgenciaOrigem?: number;
  numeroContaOrigem?: number;
  digitoVerificadorContaOrigem?: string;
  textoBandeiraCartao?: string;
  codigoIdentificadorCartaoTransacao?: number;
  codigoCompensacaoInstituicao?: number;
  nomeInstituicao?: string;
  indicadorTransacaoImpostoRenda?: string;
  indicadorOcultarTransacao?: YesNo;
}

/**
 * Payments that are still ahead can't be opened or changed yet, except those that the customer has added. In lists, the bank may
 * only say so in one of the two codes.
 */
export const isScheduled = ({ dataTransacao, indicadorTransacaoInclusao, codigoTransacaoInclusao }: FinanceEntry) =>
  dataTransacao > today() && ![indicadorTransacaoInclusao, codigoTransacaoInclusao].includes('M');

export const keyOf = ({ numeroTransacaoInstituicaoParticipante, codigoTransacaoInclusao }: EntryKey): EntryKey => ({
  numeroTransacaoInstituicaoParticipante,
  codigoTransacaoInclusao,
});

export const idOf = (entry: EntryKey) => `${entry.codigoTransacaoInclusao}${entry.numeroTransacaoInstituicaoParticipante}`;

/** Identifies an entry in requests that change it. */
export interface InRequest {
  numeroTransacao: number;
  codigoTransacaoInclusao: string;
}

export const inRequest = (entry: EntryKey): InRequest => ({
  numeroTransacao: entry.numeroTransacaoInstituicaoParticipante,
  codigoTransacaoInclusao: entry.codigoTransacaoInclusao,
});

export const natureOf = (entry: Pick<FinanceEntry, 'codigoNaturezaContabilTransacao'>): Nature =>
  entry.codigoNaturezaContabilTransacao === 'C' ? 'C' : 'D';

export const toneOf = (entry: FinanceEntry) => (natureOf(entry) === 'C' ? 'credit' : 'debit');

/** In cents, negative for outgoing money. The bank leaves out totals of nothing. */
export const signedCents = (reais: number | undefined, nature: string | undefined) =>
  Money.times(Money.cents(reais ?? 0), nature === 'C' ? 1 : -1) || 0;

/** The signed amount of an entry. Unknown if the bank leaves it out. */
export const centsOf = ({ valorTransacao: reais, codigoNaturezaContabilTransacao: nature }: FinanceEntry): Cents | undefined =>
  reais === undefined ? undefined : signedCents(reais, nature);

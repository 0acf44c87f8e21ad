import { Money } from '@/core/text';
import type { Nature, YesNo } from '../shared/gateway';

/** What tells an entry from all others. */
export interface EntryKey {
  numeroTransacaoInstituicaoParticipante: number;
  /** How it came into the manager. "D": it is a division of another one. */
  codigoTransacaoInclusao: string;
}

/** One movement of an account or a card, at this bank or a linked one. */
export interface FinanceEntry extends EntryKey {
  /** "M": the customer has added it. */
  indicadorTransacaoInclusao?: string;
  codigoNaturezaContabilTransacao: string;
  /** In reais, without its sign. */
  valorTransacao?: number;
  textoDescricaoTransacao: string;
  /** "YYYY-MM-DD" */
  dataTransacao: string;
  codigoGrupoCategoriaTransacao: number;
  codigoCorGrupoCategoria?: string;
  nomeGrupo?: string;
  codigoCategoria?: number;
  nomeCategoria?: string;
  /** "PIX", "BOLETO" … */
  codigoTipoTransacao?: string;
  /** "9": a card. */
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
  /** It is only scheduled, and can't be opened or changed yet. */
  indicadorLancamentoFuturo?: YesNo;
  /** Of a division: the entry that was divided. */
  numeroTransacaoOrigem?: number;
}

export const keyOf = ({ numeroTransacaoInstituicaoParticipante, codigoTransacaoInclusao }: EntryKey): EntryKey => ({
  numeroTransacaoInstituicaoParticipante,
  codigoTransacaoInclusao,
});

export const idOf = (entry: EntryKey) => `${entry.codigoTransacaoInclusao}${entry.numeroTransacaoInstituicaoParticipante}`;

/** As every change names its entry. */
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

/** Cents, below zero for what went out. */
export const signedCents = (reais: number | undefined, nature: string | undefined) =>
  (nature === 'C' ? 1 : -1) * Money.cents(reais ?? 0) || 0;

export const centsOf = (entry: FinanceEntry) => signedCents(entry.valorTransacao, entry.codigoNaturezaContabilTransacao);

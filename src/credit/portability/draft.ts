import { type Cents, Money } from '@/core/text';
import { type Debits, debitFlagsOf } from '../authorisation/debits';
import type { TermFigures } from '../shared/figures';
import type { ApprovedBank, Consignor, ContractTypeQuery, ForeignLoan, Intention, PortableLine, TextsQuery } from './operations';

/** The loan at another bank, as the customer describes it. Amounts are in cents. */
export interface Porting {
  /** The bank's id for this request. */
  id: string;
  bank?: ApprovedBank;
  line?: PortableLine;
  consignor?: Consignor;
  /** The customer's payroll number. */
  marginId?: string;
  contractNumber?: string;
  /** The number of remaining instalments. */
  count: number;
  instalment: Cents;
  debt: Cents;
  contractType?: string;
  entityType?: number;
  contratationSummary?: TermFigures;
  phone?: string;
  debits?: Debits;
  intention?: Intention;
}

export const isOnPayroll = ({ line }: Porting) => Boolean(line?.listaConvenio?.length);

export const foreignLoanOf = (draft: Porting): ForeignLoan => ({
  codigoInstituicao: draft.bank?.codigoInstituicao,
  codigoLinhaCredito: draft.line?.codigoLinhaCredito,
  numeroConvenio: draft.consignor?.numeroConvenio ?? 0,
  numeroMatricula: draft.marginId,
  numeroContratoOrigem: draft.contractNumber,
  codigoTipoContrato: draft.contractType,
  codigoTipoEntidade: draft.entityType,
  quantidadeParcela: draft.count,
  valorParcelaInstituicaoFinanceira: Money.reais(draft.instalment),
  valorSaldoDevedor: Money.reais(draft.debt),
});

export const contractTypeQuery = ({ count, instalment }: Porting): ContractTypeQuery => ({
  quantidadeParcela: count,
  siglaSistema: 'CDC',
  valorParcelaKovara: 0,
  valorParcelaInstituicaoFinanceira: Money.reais(instalment),
});

export const textsQuery = ({ line, consignor, debits }: Porting): TextsQuery => ({
  codigoTipoParticularidadePessoa: 0,
  codigoLinhaCredito: line?.codigoLinhaCredito,
  numeroConvenio: consignor?.numeroConvenio ?? 0,
  ...debitFlagsOf(debits),
});

/** The savings over all remaining instalments, in cents. Negative if the loan would cost more here. */
export const savingOf = ({ count, instalment }: Porting, offer: TermFigures) =>
  Money.minus(Money.times(instalment, count), Money.times(Money.cents(offer.valorParcela), offer.quantidadeParcela));

export const pendingText = ({ listaComprovantePendencia = [] }: Intention) =>
  listaComprovantePendencia.map(({ textoComprovanteLinha = '' }) => `\n${textoComprovanteLinha}`).join('');

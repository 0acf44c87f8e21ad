import type { balanceInstitutions, Participant } from '../banks/institutions';
import { signedCents } from '../entries/entry';
import { manager, type Nature } from '../shared/gateway';

export interface AccountBalance {
  nomeInstituicaoParticipante: string;
  codigoInstituicaoParticipante: number;
  numeroMarcaParticipanteOpenbanking: number;
  codigoAgenciaDetentorConta?: number;
  codigoContaTitular?: number;
  digitoVerificadorContaTitular?: string;
  /** With what is invested automatically. */
  valorSaldoDisponivelComAplicacao?: number;
}

export interface Balances {
  quantidadeRegistroConta: number;
  listaContaOpenbanking?: AccountBalance[];
  valorSaldoTotalOpenbanking?: number;
  timestampAtualizacaoSaldoOpenbanking?: string;
}

export const fetchBalances = manager.post<{ listaInstituicaoFinanceira: ReturnType<typeof balanceInstitutions> }, Balances>(
  'openbanking/v1/saldos/consultar',
);

/** What is scheduled, here and at the other banks. The amounts have no sign. */
export interface ExpectedBalances {
  valorTransacaoKovara?: number;
  codigoNaturezaContabilTransacaoKovara?: Nature;
  valorTransacaoOpenFinance?: number;
  codigoNaturezaContabilTransacaoOpenFinance?: Nature;
  /** What will be on the accounts then. */
  valorSaldoPrevisto?: number;
}

export const fetchBalanceFutureEvents = manager.post<
  { startDate: string; endDate: string; listaInstituicaoParticipante: Participant[] },
  ExpectedBalances
>('openbanking/v1/saldos/previsto');

/** The cents by which all that is scheduled changes the balance. Only a debit counts below zero. */
export const expectedTotal = (expected: ExpectedBalances) =>
  signedCents(expected.valorTransacaoKovara, expected.codigoNaturezaContabilTransacaoKovara ?? 'C') +
  signedCents(expected.valorTransacaoOpenFinance, expected.codigoNaturezaContabilTransacaoOpenFinance ?? 'C');

import { telling } from '@/core/request';
import { Money } from '@/core/text';
import type { balanceInstitutions, Participant } from '../banks/institutions';
import { signedCents } from '../entries/entry';
import { manager, type Nature } from '../shared/gateway';

export interface AccountBalance {
  nomeInstituicaoParticipante: string;
  codigoInstituicaoParticipante: number;
  numeroMarcaParticipanteOpenbanking: number;
  codigoAgenciaDetentorConta?: number | string;
  codigoContaTitular?: number | string;
  digitoVerificadorContaTitular?: string;
  /** Includes automatic investments. */
  valorSaldoDisponivelComAplicacao?: number;
}

export interface Balances {
  quantidadeRegistroConta: number;
  listaContaOpenbanking?: AccountBalance[];
  valorSaldoTotalOpenbanking?: number;
  timestampAtualizacaoSaldoOpenbanking: string;
}

export const fetchBalances = manager.post<{ listaInstituicaoFinanceira: ReturnType<typeof balanceInstitutions> }, Balances>(
  'openbanking/v1/saldos/consultar',
);

/** Scheduled amounts at this bank and at others. They have no sign. */
export interface ExpectedBalances {
  valorTransacaoKovara: number;
  codigoNaturezaContabilTransacaoKovara: Nature;
  valorTransacaoOpenFinance: number;
  codigoNaturezaContabilTransacaoOpenFinance: Nature;
  /** The expected balance at that time. */
  valorSaldoPrevisto?: number;
}

export const fetchBalanceFutureEvents = manager.post<
  { startDate: string; endDate: string; listaInstituicaoParticipante: Participant[] },
  ExpectedBalances
>('openbanking/v1/saldos/previsto', telling('valorTransacaoKovara'));

/** The difference that all scheduled amounts will make to the balance, in cents. Only debits are negative. */
export const expectedTotal = (expected: ExpectedBalances) =>
  Money.sum([
    signedCents(expected.valorTransacaoKovara, expected.codigoNaturezaContabilTransacaoKovara),
    signedCents(expected.valorTransacaoOpenFinance, expected.codigoNaturezaContabilTransacaoOpenFinance),
  ]);

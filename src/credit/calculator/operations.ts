import { gateway } from '@/core/request';

const cdc = gateway('cdc');
// The bank offers the calculator only in the channel for people without an account, so everyone uses that channel.
const row = {
  headers: { 'X-Force-Canal': 'QEL_PESSOA_FISICA_NAO_CORRENTISTA' },
  empty: 'Erro ao consultar a calculadora.',
};

interface CalculatorRate {
  percentualJuroMensalKovara: number;
  quantidadeMaximoParcela: number;
}
export const fetchCdcInterestRate = cdc.post<void, CalculatorRate>('v1/calculadoraCDC/consultarTaxaJuros', row);

interface Calculation {
  /** The due date of the first instalment, "DD.MM.YYYY". */
  dataVencimento: string;
  percentualJuroMensalKovara: number;
  quantidadeParcelaKovara: number;
  valorSaldoDevedorCreditoDiretoAoConsumidor: number;
}
interface Instalments {
  valorParcelaKovara: number;
  valorTotalKovara: number;
}
export const simulateCdcInstalments = cdc.post<Calculation, Instalments>('v1/calculadoraCDC/simularCalculoParcelas', row);

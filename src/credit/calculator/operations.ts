import { gateway } from '@/core/request';

const cdc = gateway('cdc');
// The calculator belongs to the channel of those without an account, whoever asks.
const row = { headers: { 'X-Force-Canal': 'QEL_PESSOA_FISICA_NAO_CORRENTISTA' }, empty: 'Erro ao consultar a calculadora.' };

interface CalculatorRate {
  percentualJuroMensalKovara: number;
  quantidadeMaximoParcela?: number;
}
export const fetchCdcInterestRate = cdc.post<void, CalculatorRate>('v1/calculadoraCDC/consultarTaxaJuros', row);

interface Calculation {
  /** Of the first instalment, "DD.MM.YYYY". */
  dataVencimento: string;
  percentualJuroMensalKovara: number;
  quantidadeParcelaKovara: number;
  valorSaldoDevedorCreditoDiretoAoConsumidor: number;
}
export const simulateCdcInstalments = cdc.post<Calculation, { valorParcelaKovara: number; valorTotalKovara?: number }>(
  'v1/calculadoraCDC/simularCalculoParcelas',
  row,
);

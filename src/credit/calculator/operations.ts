import { KovError } from '@/core/errors';
import { gateway } from '@/core/request';

const cdc = gateway('cdc');
// The bank offers the calculator only in the channel for people without an account, so everyone uses that channel.
const FAILED = 'Erro ao consultar a calculadora.';
const row = { headers: { 'X-Force-Canal': 'QEL_PESSOA_FISICA_NAO_CORRENTISTA' }, empty: FAILED };

interface CalculatorRate {
  percentualJuroMensalKovara: number;
  quantidadeMaximoParcela?: number;
}
export const fetchCdcInterestRate = cdc.post<void, CalculatorRate, Partial<CalculatorRate>>(
  'v1/calculadoraCDC/consultarTaxaJuros',
  {
    ...row,
    // The bank may call its monthly rate something else. Without it, the result would be a loan without interest.
    read({ percentualJuroMensalKovara, ...others }) {
      const isMonthly = (name: string) => name.startsWith('percentual') && !name.includes('Anual');
      const rate = percentualJuroMensalKovara ?? Object.entries(others).find(([name]) => isMonthly(name))?.[1];
      if (!rate) throw new KovError(FAILED);
      return { ...others, percentualJuroMensalKovara: rate };
    },
  },
);

interface Calculation {
  /** The due date of the first instalment, "DD.MM.YYYY". */
  dataVencimento: string;
  percentualJuroMensalKovara: number;
  quantidadeParcelaKovara: number;
  valorSaldoDevedorCreditoDiretoAoConsumidor: number;
}
interface Instalments {
  valorParcelaKovara: number;
  valorTotalKovara?: number;
}
export const simulateCdcInstalments = cdc.post<Calculation, Instalments, Partial<Instalments>>(
  'v1/calculadoraCDC/simularCalculoParcelas',
  {
    ...row,
    // The instalment is the whole result, so it's found under another name, too.
    read({ valorParcelaKovara, ...others }) {
      const isInstalment = (name: string) => /^valor.*(Parcela|Prestacao)/.test(name) && !name.includes('Total');
      const instalment = valorParcelaKovara ?? Object.entries(others).find(([name]) => isInstalment(name))?.[1];
      if (!instalment) throw new KovError(FAILED);
      return { ...others, valorParcelaKovara: instalment };
    },
  },
);

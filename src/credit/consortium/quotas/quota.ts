import { withSlashes } from '@/core/date';
import { capitalizeWords, inReais, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Movement } from '@/journeys/movement/movement';
import { type Detail, fact } from '@/journeys/pages/fact';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import type { Quota, QuotaKey } from '../records';

/** The consortium system sends names of goods in capitals. */
export const assetName = ({ textoBem }: { textoBem: string }) => capitalizeWords(textoBem);

export const keyOf = ({ codigoGrupo, codigoCota }: QuotaKey): QuotaKey => ({ codigoGrupo, codigoCota });

export const describeQuota = ({ codigoGrupo, codigoCota }: QuotaKey) => `Grupo ${codigoGrupo}, cota ${codigoCota}`;

export const insuredFor = (reais: number) => `Cobre ${inReais(reais)}`;

export const quotaFacts = (quota: Quota): Detail[] => [
  ...fact('Crédito', inReais(quota.valorBem)),
  ...fact('Grupo', String(quota.codigoGrupo)),
  ...fact('Cota', String(quota.codigoCota)),
  ...fact('Próxima assembleia', !quota.numeroAutorizacaoFaturamento && withSlashes(quota.dataProximaAssembleia)),
  ...fact('Seguro de vida', quota.valorSegurado ? insuredFor(quota.valorSegurado) : undefined),
  ...fact('Carta de crédito', quota.numeroAutorizacaoFaturamento?.toString()),
];

export const paymentFacts = (quota: Quota): Detail[] => [
  ...fact('Já pago', inReais(quota.valorPago)),
  ...fact('Falta pagar', inReais(quota.valorSaldoDevedor)),
  ...(quota.quantidadeParcelaRestante > 0
    ? [
        ...fact('Parcela', inReais(quota.valorParcela)),
        ...fact('Parcelas restantes', String(quota.quantidadeParcelaRestante)),
        ...fact('Próxima parcela', withSlashes(quota.dataProximaParcela)),
        ...fact('Débito na conta', quota.conta),
      ]
    : []),
];

/** The price of paying this many instalments ahead. The last one may be smaller. */
export const priceOf = ({ valorParcela, valorParcelaAntecipada = valorParcela, valorSaldoDevedor }: Quota, count: number) =>
  Money.reais(Money.min(Money.cents(valorSaldoDevedor), Money.times(Money.cents(valorParcelaAntecipada), count)));

/** The quota may be paid from another account than the one in use, so customers read which one it is. */
export const payerOf = ({ conta }: Quota) => ['da conta', conta].filter(Boolean).join(' ');

/** "Pagar R$ 280,00 para a cota 32 do grupo 4107" */
export const asPayee = ({ codigoGrupo, codigoCota }: QuotaKey) => `a cota ${codigoCota} do grupo ${codigoGrupo}`;

export const paymentOf = ({ agencia, conta, ...key }: Quota, reais: number): Movement => ({
  does: 'pay',
  amount: Money.cents(reais),
  payee: asPayee(key),
  source: agencia === KovUser.agencia && conta === KovUser.conta ? CURRENT_ACCOUNT : undefined,
});

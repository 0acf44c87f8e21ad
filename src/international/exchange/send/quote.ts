import { KovError } from '@/core/errors';
import { keyedBy, optional } from '@/core/query';
import { type Cents, type ForeignAmount, isYes, Money } from '@/core/text';
import { TRILHAO } from '../codes';
import type { Quote } from '../conversion';
import { buscaMoedasRequest, findIof, NO_QUOTE } from '../operations';
import { SALE_ABROAD } from './dossier';
import type { SendDraft } from './flow';
import { buscarValorMaximoPorNatureza, findCurrencyInfo, type Nature, recuperarNaturezaMesmaPessoa } from './operations';

/** Amounts are in cents. */
export interface SaleQuote extends Quote {
  fee: Cents;
  /** The maximum for this purpose. */
  most: Cents;
  isHoliday: boolean;
}

/** Sent before the customer has entered an amount. The answers don't depend on it, but the bank may refuse a 0. */
const ANY_AMOUNT = Money.foreign(Money.fromCents(100));

export const findOwnNature = (codigoTipoMoedaOperacao: number, valorOperacaoMoedaEstrangeira: ForeignAmount = ANY_AMOUNT) =>
  recuperarNaturezaMesmaPessoa({
    codigoTipoOperacaoCambial: SALE_ABROAD.codigoTipoOperacaoCambial,
    codigoTipoMoedaOperacao,
    valorOperacaoMoedaEstrangeira,
  });

/** The current cost of sending the chosen currency for the chosen purpose. The values are then stored in the order. */
export const quoteSale = keyedBy(
  ({ isOwn, currency, nature }: SendDraft) => [
    currency?.codigoMoedaEstrangeira,
    isOwn ? 'own' : (nature as Nature).codigoFatoOperacionalCambio,
  ],
  findQuote,
);

async function findQuote({ isOwn, currency, nature, dossier }: SendDraft): Promise<SaleQuote> {
  const codigoMoeda = currency?.codigoMoedaEstrangeira ?? 0;
  const chosen = isOwn ? await findOwnNature(codigoMoeda) : (nature as Nature);
  const { codigoFatoOperacionalCambio } = chosen;
  const [currencies, { valorPercentual }, highest, info] = await Promise.all([
    buscaMoedasRequest(SALE_ABROAD),
    findIof({
      codigoProdutoOperacao: SALE_ABROAD.codigoProdutoOperacao,
      codigoModalidadeProdutoOperacao: SALE_ABROAD.codigoModalidadeProdutoOperacao,
      codigoFatoOperacionalCambio,
      valorOperacao: ANY_AMOUNT,
      codigoPais: dossier.codigoPaisDestino ?? 0,
      codigoMoeda,
      valorMoedaEstrangeira: ANY_AMOUNT,
    }),
    // The bank checks the amount again, and the holiday is only a hint.
    optional(buscarValorMaximoPorNatureza({ codigoFatoOperacionalCambio })),
    optional(findCurrencyInfo(codigoMoeda)),
  ]);
  const quoted = currencies.find(({ codigoMoedaEstrangeira }) => codigoMoedaEstrangeira === codigoMoeda);
  if (!quoted?.valorTaxaVenda) throw new KovError(NO_QUOTE);
  return {
    rate: quoted.valorTaxaVenda,
    tax: valorPercentual,
    fee: Money.cents(quoted.valorTarifa),
    most: highest?.valorMaximoOperacao ? Money.cents(highest.valorMaximoOperacao) : TRILHAO,
    isHoliday: isYes(info?.indicadorFeriado),
  };
}

import { KovError } from '@/core/errors';
import { Money } from '@/core/text';
import { GRUPO_OPERACIONAL, MOEDA_REAIS, PURCHASE } from '../codes';
import { toReais } from '../conversion';
import { buscaMoedasRequest, findIof, NO_QUOTE, type OperationKind, validarRequest } from '../operations';
import type { ReceiveDraft } from './flow';
import {
  buscaVetRequest,
  gerarDossie,
  type PaymentOrder,
  type ReceivedNature,
  type RemitterKind,
  validarLimites,
} from './operations';

const PURCHASE_FROM_ABROAD: OperationKind = {
  codigoTipoOperacaoCambial: PURCHASE,
  codigoProdutoOperacao: 702,
  codigoModalidadeProdutoOperacao: 1,
};

const OUT_OF_LIMITS =
  'O valor desta ordem está fora dos limites para receber pelo aplicativo. Fale com a sua agência para receber o dinheiro.';

/** Finds the type of sender, or the first one. If it allows only one purpose, that is selected. */
export function chooseKind(kinds: RemitterKind[], value?: string): { kind?: RemitterKind; nature?: ReceivedNature } {
  const kind = kinds.find((each) => each.value === value);
  return { kind: kind ?? kinds[0], nature: kind?.listaNatureza.length === 1 ? kind.listaNatureza[0] : undefined };
}

/** The part of an order that hasn't been received yet, in reais. */
const worthOf = ({ valorSaldoDisponivelMoedaEstrangeira: available, siglaMoeda }: PaymentOrder, rate: number) =>
  toReais(Money.of(available, siglaMoeda).cents, { rate, tax: 0 });

async function checkLimits({ codigoMoeda, valorOrdemPagamento }: PaymentOrder) {
  if (!(await validarLimites({ ...PURCHASE_FROM_ABROAD, codigoMoeda, valorOrdemPagamento }))) throw new KovError(OUT_OF_LIMITS);
}

/** Today's rate for the order's currency. */
async function findRate({ codigoMoeda }: PaymentOrder): Promise<number> {
  const currencies = await buscaMoedasRequest(PURCHASE_FROM_ABROAD);
  const currency = currencies.find(({ codigoMoedaEstrangeira }) => codigoMoedaEstrangeira === codigoMoeda);
  if (!currency) throw new KovError('Não foi possível carregar informações da moeda.');
  if (!currency.valorTaxaCompra) throw new KovError(NO_QUOTE);
  return currency.valorTaxaCompra;
}

/** Fails if the order can't be received today, whatever the customer says about it. So nobody fills in a form for nothing. */
export async function checkOrder(ordem: PaymentOrder): Promise<true> {
  await checkLimits(ordem);
  if (ordem.codigoMoeda !== MOEDA_REAIS) await findRate(ordem);
  return true;
}

/** The order's value in reais at today's rate, and what one unit of its currency is worth after tax. */
async function findWorth(ordem: PaymentOrder, codigoFatoOperacionalCambio: number) {
  const { codigoMoeda, codigoPais, valorOrdemPagamento } = ordem;
  const { codigoProdutoOperacao, codigoModalidadeProdutoOperacao } = PURCHASE_FROM_ABROAD;
  const valorTaxaCompra = await findRate(ordem);
  const gross = worthOf(ordem, valorTaxaCompra);
  const valorOperacao = Money.reais(Money.cents(ordem.valorConvertido));

  const { valorPercentual, valorTributo } = await findIof({
    codigoProdutoOperacao,
    codigoModalidadeProdutoOperacao,
    codigoFatoOperacionalCambio,
    valorOperacao,
    codigoPais,
    codigoMoeda,
    valorMoedaEstrangeira: valorOrdemPagamento,
  });
  const { valorEfetivoTotal } = await buscaVetRequest({
    codigoTipoOperacaoCambial: PURCHASE,
    percentualIof: valorPercentual,
    valorTaxaCompra,
    valorOrdemPagamento,
    valorOperacao,
    valorTarifa: 0,
    valorIof: valorTributo,
  });
  if (!valorEfetivoTotal) throw new KovError('Erro ao obter o valor efetivo total');
  return { worth: gross, valorEfetivoTotal };
}

interface Choice {
  kind: RemitterKind;
  natureza: ReceivedNature;
  complement: string;
}

/** Runs all checks of the exchange system, and then creates its record for the order. Stops at the first refusal. */
export async function openDossier(ordem: PaymentOrder, { kind, natureza, complement }: Choice): Promise<Partial<ReceiveDraft>> {
  const { codigoMoeda, numeroOrdemPagamento } = ordem;
  const { codigoFatoOperacionalCambio = 0 } = natureza;
  await checkLimits(ordem);

  const nature = { codigoFatoOperacionalCambio, codigoGrupoOperacionalCambio: GRUPO_OPERACIONAL };
  await validarRequest({ ...PURCHASE_FROM_ABROAD, ...nature });
  // Orders in reais need no exchange.
  const exchanged = codigoMoeda === MOEDA_REAIS ? undefined : await findWorth(ordem, codigoFatoOperacionalCambio);
  const { numeroIdentificadorDossieCambio, codigoProximaEtapa } = await gerarDossie({
    ...PURCHASE_FROM_ABROAD,
    ...nature,
    numeroOrdemPagamento,
    codigoTipoPagadorRecebedor: kind.value,
    textoComplemento: complement,
    valorOperacao: exchanged ? Money.decimal(exchanged.worth) : '0.00',
    valorEfetivoTotal: exchanged?.valorEfetivoTotal,
  });
  return {
    natureza,
    numeroIdentificadorDossieCambio,
    codigoEtapaDossieCambio: codigoProximaEtapa - 1,
  };
}

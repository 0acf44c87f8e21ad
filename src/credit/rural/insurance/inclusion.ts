/*
 * Adds an insurance to a proposal or removes it. turnPledgeOrLife and turnAgricultural tell turn
 * how to make the change, what was included so far and how to ask the bank about it. Adding goes
 * through include, which needs a payment method first. The record that proves the inclusion, an
 * Inclusion or a Quote, is also what a removal sends, so undefined stands for "not included"
 * throughout.
 */
import { KovError } from '@/core/errors';
import { orFailure } from '@/core/query';
import { choose } from '@/journeys/asking/choose';
import { run } from '@/journeys/task/run';
import { FAILURE } from '../requests';
import { subjectOf } from './checks';
import {
  type AgriculturalInsurance,
  type Including,
  type Inclusion,
  type Insurance,
  type PledgeOrLifeInsurance,
  type Quote,
  requestDeleteInsuranceAgricultural,
  requestDeleteInsurancePledgeOrLife,
  requestIncludeInsuranceAgricultural,
  requestIncludeInsurancePledgeOrLife,
  requestItemsInsuranceAgricultural,
  type requestItemsInsurancePledge,
  requestPaymentMethodList,
} from './operations';

/** Returns undefined if the customer doesn't choose anything. */
async function choosePayment(insurance: Insurance): Promise<number | undefined> {
  const methods = await run(async () => {
    const { listaFormaPagamento = [] } = await requestPaymentMethodList({
      codigoProdutoSeguro: insurance.codigoProdutoSeguridade,
      codigoProdutoBanco: insurance.codigoProdutoProposta,
      codigoModalidadeBanco: insurance.codigoModalidadeProposta,
      codigoTipoContratacao: insurance.codigoTipoContratacao,
    });
    // Thrown inside run, so an empty list is handled like a failed request, and the code below can
    // count on a first entry.
    if (listaFormaPagamento.length === 0) throw new KovError(FAILURE);
    return listaFormaPagamento;
  });
  // One method is taken without asking, two or more open the choice. A failed request gives
  // undefined, just as no choice does.
  if (!methods || methods.length === 1) return methods?.[0].codigoFormaPagamento;
  return choose({
    title: 'Como você quer pagar o seguro?',
    options: methods.map(({ codigoFormaPagamento, nomeFormaPagamento }) => ({
      label: nomeFormaPagamento,
      value: codigoFormaPagamento,
    })),
  });
}

async function include<A>(numeroProposta: number, insurance: Insurance, send: (including: Including) => Promise<A>) {
  const codigoFormaPagamento = await choosePayment(insurance);
  // Compared with undefined so that a code of 0 still counts as a choice.
  if (codigoFormaPagamento === undefined) return undefined;
  const { codigoProdutoSeguridade: codigoProdutoSeguro } = insurance;
  return send({ numeroPropostaCredito: numeroProposta, codigoProdutoSeguro, codigoFormaPagamento });
}

/**
 * Returns the insurance that the proposal has after the change, or `before` if it failed. If only the answer got lost, `known`
 * asks the bank. Otherwise customers might pay for insurance that they don't see, or rely on one that was removed. Some offers
 * never tell what is included, so before a removal they are asked too: they only prove it if they knew the insurance until then.
 */
async function turn<A extends object>(
  change: (current?: A) => Promise<A | undefined>,
  before: A | undefined,
  known: () => Promise<A | undefined>,
) {
  // `held` is what the customer will see, `told` what the bank last confirmed. Both live outside
  // run because its result is ignored: after a failure they still hold the outcome.
  let held = before;
  let told: A | undefined;
  return run(async () => {
    told = before && (await orFailure(known())).data;
    try {
      // A removal prefers the bank's own record to the one in the draft. When adding, both are
      // undefined, and `change` takes that as the sign to include.
      held = await change(told ?? before);
      // If the bank doesn't repeat a new inclusion, `told` is empty while `held` is set, so
      // isUntold becomes true.
      told = held && (await orFailure(known())).data;
    } catch (failure) {
      // A removal with an empty `told` skips this: `held` stays `before`, and the insurance
      // remains on with isUntold true.
      if ((told || !before) && failure instanceof KovError && !failure.nothingDone) {
        const now = await orFailure(known());
        // An empty answer counts as well: after a lost removal it sets both to undefined, and the
        // insurance shows as off.
        if (!now.failure) held = told = now.data;
      }
      // Thrown again even if `held` was corrected, so that run still learns of the failure.
      throw failure;
    }
  }).then(() => ({ held, isUntold: held !== undefined && !told }));
}

export async function turnPledgeOrLife(
  numeroProposta: number,
  insurance: PledgeOrLifeInsurance,
  requestItems: typeof requestItemsInsurancePledge,
): Promise<PledgeOrLifeInsurance> {
  const { responseInclude: included, codigoProdutoSeguridade: codigoProdutoSeguro } = insurance;
  const remove = async (inclusion: Inclusion) => {
    await requestDeleteInsurancePledgeOrLife({ ...inclusion, numeroPropostaCredito: numeroProposta, codigoProdutoSeguro });
    return undefined;
  };
  const { held, isUntold } = await turn(
    (current) => (current ? remove(current) : include(numeroProposta, insurance, requestIncludeInsurancePledgeOrLife)),
    included,
    async () => (await requestItems(subjectOf({ numeroProposta }))).responseInclude,
  );
  return { ...insurance, responseInclude: held, isUntold };
}

export async function turnAgricultural(numeroProposta: number, insurance: AgriculturalInsurance): Promise<AgriculturalInsurance> {
  const { cotacao: included, codigoProdutoSeguridade } = insurance;
  const remove = async (quote: Quote) => {
    await requestDeleteInsuranceAgricultural({
      codigoProduto: quote.codigoProduto,
      codigoModalidade: quote.codigoModalidade,
      codigoItemModalidade: quote.codigoItemModalidade,
      numeroCotacaoSeguro: quote.numeroCotacaoSeguro,
      numeroVersaoCotacao: quote.numeroVersaoCotacao,
    });
    return undefined;
  };
  const { held, isUntold } = await turn(
    (current) => (current ? remove(current) : include(numeroProposta, insurance, requestIncludeInsuranceAgricultural)),
    included,
    async () => {
      const { listaSeguro = [] } = await requestItemsInsuranceAgricultural(subjectOf({ numeroProposta }));
      // The answer lists several insurances, so the product code picks the right one. If it isn't
      // listed, that gives undefined, like an offer without a quote.
      return listaSeguro.find((each) => each.codigoProdutoSeguridade === codigoProdutoSeguridade)?.cotacao;
    },
  );
  return { ...insurance, cotacao: held, isUntold };
}

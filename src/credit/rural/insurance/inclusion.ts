import { KovError } from '@/core/errors';
import { choose } from '@/journeys/asking/choose';
import { run } from '@/journeys/task/run';
import { FAILURE } from '../requests';
import { subjectOf } from './checks';
import {
  type AgriculturalInsurance,
  type Including,
  type Insurance,
  type PledgeOrLifeInsurance,
  requestDeleteInsuranceAgricultural,
  requestDeleteInsurancePledgeOrLife,
  requestIncludeInsuranceAgricultural,
  requestIncludeInsurancePledgeOrLife,
  requestItemsInsuranceAgricultural,
  type requestItemsInsurancePledge,
  requestPaymentMethodList,
} from './operations';

/** Gives nothing when the customer chose none. */
async function choosePayment(insurance: Insurance): Promise<number | undefined> {
  const methods = await run(async () => {
    const { listaFormaPagamento = [] } = await requestPaymentMethodList({
      codigoProdutoSeguro: insurance.codigoProdutoSeguridade,
      codigoProdutoBanco: insurance.codigoProdutoProposta,
      codigoModalidadeBanco: insurance.codigoModalidadeProposta,
      codigoTipoContratacao: insurance.codigoTipoContratacao,
    });
    if (listaFormaPagamento.length === 0) throw new KovError(FAILURE);
    return listaFormaPagamento;
  });
  if (!methods || methods.length === 1) return methods?.[0].codigoFormaPagamento;
  return choose({
    title: 'Como você quer pagar o seguro?',
    options: methods.map(({ codigoFormaPagamento, nomeFormaPagamento }) => ({
      label: nomeFormaPagamento,
      value: codigoFormaPagamento,
    })),
  });
}

/** When it fails `known` asks the bank, which may have included the insurance all the same: nobody is to pay for one unseen. */
async function include<A>(
  numeroProposta: number,
  insurance: Insurance,
  send: (including: Including) => Promise<A>,
  known: () => Promise<A | undefined>,
) {
  const codigoFormaPagamento = await choosePayment(insurance);
  if (codigoFormaPagamento === undefined) return undefined;
  const { codigoProdutoSeguridade: codigoProdutoSeguro } = insurance;
  const included = await run(() => send({ numeroPropostaCredito: numeroProposta, codigoProdutoSeguro, codigoFormaPagamento }));
  return included ?? known().catch(() => undefined);
}

// Each gives the insurance as it stands then: unchanged after a failure.

export async function turnPledgeOrLife(
  numeroProposta: number,
  insurance: PledgeOrLifeInsurance,
  requestItems: typeof requestItemsInsurancePledge,
): Promise<PledgeOrLifeInsurance> {
  const { responseInclude, codigoProdutoSeguridade } = insurance;
  if (!responseInclude) {
    const known = async () => (await requestItems(subjectOf({ numeroProposta }))).responseInclude;
    return {
      ...insurance,
      responseInclude: await include(numeroProposta, insurance, requestIncludeInsurancePledgeOrLife, known),
    };
  }
  const isRemoved = await run(() =>
    requestDeleteInsurancePledgeOrLife({ ...responseInclude, codigoProdutoSeguro: codigoProdutoSeguridade }),
  );
  return isRemoved ? { ...insurance, responseInclude: undefined } : insurance;
}

export async function turnAgricultural(numeroProposta: number, insurance: AgriculturalInsurance): Promise<AgriculturalInsurance> {
  const { cotacao, codigoProdutoSeguridade } = insurance;
  if (!cotacao) {
    const known = async () => {
      const { listaSeguro = [] } = await requestItemsInsuranceAgricultural(subjectOf({ numeroProposta }));
      return listaSeguro.find((each) => each.codigoProdutoSeguridade === codigoProdutoSeguridade)?.cotacao;
    };
    return { ...insurance, cotacao: await include(numeroProposta, insurance, requestIncludeInsuranceAgricultural, known) };
  }
  const isRemoved = await run(() => requestDeleteInsuranceAgricultural(cotacao));
  return isRemoved ? { ...insurance, cotacao: undefined } : insurance;
}

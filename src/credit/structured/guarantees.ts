import { optional, useAnswer } from '@/core/query';
import { type Cents, Money, writeMoney } from '@/core/text';
import { classic, contractBody } from '../contracting/back-end/classic';
import { ofProposal } from '../contracting/back-end/once';
import type { BackEnd } from '../contracting/back-end/port';
import { type Addition, type Draft, lineOf } from '../contracting/draft';
import { calcularBloqueio, type InvestmentProduct, includeProposalWithGuarantees, listInvestmentProducts } from './operations';

interface Pledge {
  product: InvestmentProduct;
  valueToBeUsed: Cents;
}

export const idOf = (product: InvestmentProduct) =>
  [product.codigoProdutoGarantia, product.codigoModalidadeProdutoGarantia, product.codigoEspecieGarantia].join('/');

/** How much this investment can secure, if that is known. */
export const capacityOf = ({ valorSaldoDisponivel, percentualAntecipacaoGarantia }: InvestmentProduct) =>
  valorSaldoDisponivel === undefined
    ? undefined
    : Money.times(Money.cents(valorSaldoDisponivel), percentualAntecipacaoGarantia / 100, 'down');

/** Uses the selected products in the order of the list until the amount is covered. Products that aren't needed stay free. */
export function pledgesOf(products: InvestmentProduct[], checked: Set<string>, toBlock: Cents): Pledge[] {
  let missing = toBlock;
  return products.flatMap((product) => {
    const valueToBeUsed = checked.has(idOf(product)) ? Money.min(capacityOf(product) ?? missing, missing) : 0;
    missing = Money.minus(missing, valueToBeUsed);
    return valueToBeUsed > 0 ? { product, valueToBeUsed } : [];
  });
}

export const blockedBy = (pledges: Pledge[]) => Money.sum(pledges.map(({ valueToBeUsed }) => valueToBeUsed));

export const additionOf = (pledges: Pledge[]): Addition => ({
  fields: {
    listaGarantia: pledges.map(({ product, valueToBeUsed }) => ({
      codigoProduto: product.codigoProdutoGarantia,
      codigoModalidadeProduto: product.codigoModalidadeProdutoGarantia,
      codigoEspecie: product.codigoEspecieGarantia,
      valorGarantia: Money.reais(valueToBeUsed),
      percentualGarantia: product.percentualAntecipacaoGarantia,
    })),
  },
  facts: pledges.map(({ product, valueToBeUsed }) => ({
    label: `Garantia: ${product.nomeProdutoGarantia}`,
    value: writeMoney(valueToBeUsed),
  })),
});

/** The security that the loan needs, and the investments that the customer could offer. It ignores an earlier selection. */
export const useGuarantees = (draft: Draft) => useAnswer(loadGuarantees, { ...draft, additions: undefined });

const loadGuarantees = ofProposal(async (draft) => {
  const { codigoLinhaCredito } = lineOf(draft);
  const [summary, { listaProduto = [] }] = await Promise.all([
    // The bank may have no summary yet, because it lacks the security.
    optional(classic.summary(draft)),
    listInvestmentProducts({ codigoLinhaCredito }),
  ]);
  const valorTotalFinanciado = summary?.valorTotalFinanciado ?? Money.reais(draft.amount);
  const { valorBloqueio } = await calcularBloqueio({ codigoLinhaCredito, valorTotalFinanciado });
  const financed = Money.cents(valorTotalFinanciado);
  return {
    products: listaProduto,
    financed,
    toBlock: Money.max(Money.cents(valorBloqueio), financed),
  };
});

/** Blocking investments always needs the password, so a code by SMS isn't possible. */
export const withGuarantees: BackEnd = {
  ...classic,
  smsParams: undefined,
  async prepare(draft) {
    const body = {
      indicadorContratacaoTelefone: 'N',
      indicadorTaxaInformado: 'N',
      indicadorImpostoSobreOprFinanceirasInformado: 'N',
      // This is only "S" for contracts without security.
      indicadorConfirmacaoOperacao: 'N',
      ...(await contractBody(draft)),
    };
    return (password) => includeProposalWithGuarantees(body, password);
  },
};

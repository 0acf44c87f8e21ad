/*
 * Answers the insurance requests of the rural credit journey from a fixed catalogue of products
 * and the proposals that the sandbox bank keeps. Offers are worked out anew for each request and
 * change nothing. Including an insurance adds an entry to the proposal's `insurances`, and
 * removing it filters that entry out again. The entry's number links the two steps: the customer
 * gets it as a contract or quote number and sends it back to remove the insurance. Amounts go
 * through `premiumOf`, so the catalogue holds proportions and not prices.
 */
import { flag } from '@/core/text';
import { ANY, answer, type CustomerVisit, reais, refuse } from '@/sandbox';
import { ProposalState } from '../codes';
import { findProposal, type KeptInsurance, type KeptProposal, premiumOf, ruralCreditOf } from '../register/sandbox';
import * as insurance from './operations';

interface Product {
  code: number;
  name: string;
  /** Premium and insured amounts are thousandths of the proposal's cost. */
  premium: number;
  /** The insured risks in the insurer's order. Some entries are unused. */
  coverages: (readonly [code: number, text: string, part: number])[];
}

/**
 * Has to be used as this very constant, because `coveragesOf` drops it by identity: another `[0,
 * '', 0]` would get through. `offered` doesn't filter, so the offer still lists the entry, with
 * code 0.
 */
const EMPTY = [0, '', 0] as const;
const PLEDGE: Product = {
  code: 41,
  name: 'Kov Seguro Penhor Rural',
  premium: 6,
  coverages: [
    [1, 'Incêndio, raio e explosão', 1000],
    [2, 'Roubo de máquinas e equipamentos', 600],
  ],
};
const LIFE: Product = { code: 61, name: 'Kov Seguro de Vida Produtor', premium: 9, coverages: [[1, 'Morte', 1000]] };
/**
 * Being in this list is what makes a product a crop insurance: `objectOf` then adds the crop to
 * the plan, and the agricultural request offers it. An insured part may exceed 1000: with a cost
 * of 100,000, the 1350 for the price drop insures 135,000, for a premium of 4,100.
 */
const CROP: Product[] = [
  {
    code: 51,
    name: 'Seguro agrícola',
    premium: 28,
    coverages: [[3, 'Seca, granizo e geada', 1000], EMPTY, [7, 'Replantio', 200]],
  },
  {
    code: 52,
    name: 'Seguro agrícola faturamento',
    premium: 41,
    coverages: [
      [3, 'Quebra de produção', 1000],
      [9, 'Queda do preço na colheita', 1350],
    ],
  },
];
/**
 * Codes must stay unique here. `include` takes the first product with a code, while `coveragesOf`
 * would join the coverages of them all.
 */
const products = [PLEDGE, LIFE, ...CROP];

/** What an insurance covers. Somebody's life isn't part of the farm. */
export function objectOf({ item }: Pick<KeptProposal, 'item'>, { code, name }: Pick<KeptInsurance, 'code' | 'name'>) {
  // Undefined for pledge and life, whose plan is then the bare name. With code 51 and an item
  // named “Milho”, the plan reads “Seguro agrícola, milho”.
  const crop = CROP.some((product) => product.code === code) ? item.name : undefined;
  return { group: code === LIFE.code ? 'vida' : 'rural', crop, plan: crop ? `${name}, ${crop.toLowerCase()}` : name };
}

/** What the policy covers, as the farmer has read it before choosing. */
export const coveragesOf = (operation: Parameters<typeof premiumOf>[0], { code: chosen }: KeptInsurance) =>
  products
    .filter(({ code }) => code === chosen)
    .flatMap(({ coverages }) => coverages.filter((coverage) => coverage !== EMPTY))
    .map(([, name, part]) => ({ name, amount: premiumOf(operation, { part }) }));

/**
 * A proposal has no `insurances` until the first one is included, hence the default. The product
 * code alone decides, so a proposal holds one insurance of a product at most.
 */
const findIncluded = ({ insurances = [] }: KeptProposal, product: Product) =>
  insurances.find(({ code }) => code === product.code);

function offered(proposal: KeptProposal, { code, name, premium, coverages }: Product): insurance.Insurance {
  const part = (thousandths: number) => reais(premiumOf(proposal, { part: thousandths }));
  return {
    nomeSeguro: name,
    valorPremio: part(premium),
    codigoProdutoSeguridade: code,
    codigoProdutoProposta: 12,
    codigoModalidadeProposta: 3,
    codigoTipoContratacao: 1,
    listaCoberturaSeguro: coverages.map(([codigoCobertura, textoDescricaoCoberturaSeguro, insured]) => ({
      codigoCobertura,
      textoDescricaoCoberturaSeguro,
      valorImportanciaSegurado: part(insured),
    })),
  };
}

/**
 * The number under which the insurance was included serves as the quote number here. For pledge
 * and life the same number goes out as the contract number.
 */
const quoteOf = ({ code, number }: KeptInsurance): insurance.Quote => ({
  codigoProduto: code,
  codigoModalidade: 3,
  codigoItemModalidade: 1,
  numeroCotacaoSeguro: number,
  numeroVersaoCotacao: 1,
});

const WITH_THE_LOAN = 1;
const METHODS = [
  { codigoFormaPagamento: WITH_THE_LOAN, nomeFormaPagamento: 'Junto com o financiamento' },
  { codigoFormaPagamento: 2, nomeFormaPagamento: 'À vista, na liberação do crédito' },
];
/**
 * Shared by the proposals of all customers, so that no two insurances get the same number while
 * the module is loaded. It's raised before use: the first insurance gets 880001.
 */
let issued = 880_000;

/** Adding the same insurance twice has no further effect. */
function include({ bank, customer, body }: CustomerVisit<insurance.Including>): KeptInsurance {
  const { numeroPropostaCredito, codigoProdutoSeguro, codigoFormaPagamento } = body;
  // Changing the proposal asks for the state FILLING_IN, while the offers look it up without
  // naming a state.
  const proposal = findProposal(bank, customer, numeroPropostaCredito, ProposalState.FILLING_IN);
  const product = products.find(({ code }) => code === codigoProdutoSeguro);
  if (!product) throw refuse(404, 'Seguro não encontrado');
  // Comes before the search for an earlier inclusion, so an unknown payment method is refused even
  // if the insurance is already there.
  if (!METHODS.some((method) => method.codigoFormaPagamento === codigoFormaPagamento))
    throw refuse(422, 'Escolha a forma de pagamento');
  const known = findIncluded(proposal, product);
  // The first inclusion wins: its number stays, and a different payment method in the repeated
  // request is ignored.
  if (known) return known;
  const { code, name, premium: part } = product;
  // Keeps the premium as thousandths, not as an amount, so that it can be worked out from the
  // proposal's cost when needed.
  const included = { number: ++issued, code, name, part, isFinanced: codigoFormaPagamento === WITH_THE_LOAN };
  proposal.insurances = [...(proposal.insurances ?? []), included];
  return included;
}

function remove({ bank, customer }: Pick<CustomerVisit<unknown>, 'bank' | 'customer'>, contract: number, product: number) {
  const isMeant = ({ number, code }: KeptInsurance) => number === contract && code === product;
  // The request names no proposal, so all of the customer's are searched. Number and product code
  // must both match, or the answer is a 404.
  const proposal = ruralCreditOf(bank, customer).proposals.find(({ insurances = [] }) => insurances.some(isMeant));
  if (!proposal) throw refuse(404, 'A proposta não inclui este seguro');
  proposal.insurances = proposal.insurances?.filter((each) => !isMeant(each));
  return {};
}

/**
 * Stays undefined for an insurance that isn't included, which is how the offer tells the two cases
 * apart.
 */
const inclusionOf = (proposal: KeptProposal, included?: KeptInsurance): insurance.Inclusion | undefined =>
  included && { numeroPropostaCredito: proposal.number, numeroContratoSeguro: included.number };

/**
 * The offer handlers read only the proposal's number. These are the other fields of the body,
 * listed once for the three offer requests.
 */
const itemNeeds = {
  fields: {
    codigoOrigemVendaCredito: ANY,
    dataReferencia: ANY,
    numeroVersaoProposta: 1,
    numeroSequencialItemFinanciado: 1,
    codigoPrefixoAgenciaAnterior: 0,
    numeroOperacaoCreditoAnterior: 0,
    numeroSequencialItemAnterior: 0,
  },
};

/** Insurance that doesn't depend on the crop. The answer says whether it is already part of the proposal. */
const offerOne =
  (product: Product) =>
  ({ bank, customer, body }: CustomerVisit<{ numeroPropostaCredito: number }>) => {
    const proposal = findProposal(bank, customer, body.numeroPropostaCredito);
    // Looked up on each request, so the answer reflects an insurance included or removed a moment
    // ago.
    const responseInclude = inclusionOf(proposal, findIncluded(proposal, product));
    return { ...offered(proposal, product), responseInclude, indicadorEmpreendimentoSeguravel: flag(true) };
  };

export const answers = [
  answer(insurance.requestItemsInsurancePledge, offerOne(PLEDGE), itemNeeds),
  answer(insurance.requestItemsInsuranceLife, offerOne(LIFE), itemNeeds),
  answer(
    insurance.requestItemsInsuranceAgricultural,
    ({ bank, customer, body }) => {
      const proposal = findProposal(bank, customer, body.numeroPropostaCredito);
      const listaSeguro = CROP.map((product) => {
        // Both crop products are offered, but only an included one carries a `cotacao` with the
        // number needed to remove it.
        const included = findIncluded(proposal, product);
        return { ...offered(proposal, product), cotacao: included && quoteOf(included) };
      });
      // Livestock gets the same list, and only the flag says that the undertaking can't be insured
      // this way.
      return { indicadorEmpreendimentoSeguravel: flag(!proposal.item.isLivestock), listaSeguro };
    },
    itemNeeds,
  ),
  answer(insurance.requestPaymentMethodList, () => ({ listaFormaPagamento: METHODS }), {
    fields: { codigoProdutoSeguro: ANY, codigoProdutoBanco: ANY, codigoModalidadeBanco: ANY, codigoTipoContratacao: ANY },
  }),
  answer(insurance.requestIncludeInsurancePledgeOrLife, (visit) => ({
    numeroPropostaCredito: visit.body.numeroPropostaCredito,
    numeroContratoSeguro: include(visit).number,
  })),
  answer(insurance.requestIncludeInsuranceAgricultural, (visit) => quoteOf(include(visit))),
  answer(insurance.requestDeleteInsurancePledgeOrLife, (visit) =>
    remove(visit, visit.body.numeroContratoSeguro, visit.body.codigoProdutoSeguro),
  ),
  answer(
    insurance.requestDeleteInsuranceAgricultural,
    (visit) => remove(visit, visit.body.numeroCotacaoSeguro, visit.body.codigoProduto),
    { fields: { codigoModalidade: ANY, codigoItemModalidade: ANY, numeroVersaoCotacao: ANY } },
  ),
];

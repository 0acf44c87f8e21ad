import { ANY, answer, type Customer, type CustomerVisit, reais, refuse } from '@/sandbox';
import { flag } from '../../shared/format';
import { ProposalState } from '../codes';
import { costOf, findProposal, type KeptProposal } from '../register/sandbox';
import * as insurance from './operations';

interface Product {
  code: number;
  name: string;
  /** Premium and insured amounts are thousandths of the proposal's cost. */
  premium: number;
  /** The insured risks in the insurer's order. Some entries are unused. */
  coverages: (readonly [code: number, text: string, part: number])[];
}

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
const products = [PLEDGE, LIFE, ...CROP];

interface Included {
  product: Product;
  inclusion: insurance.Inclusion;
}
const includedBy = ({ records }: Customer) => records('rural insurances', (): Included[] => []);
const findIncluded = (customer: Customer, numeroProposta: number, code: number) =>
  includedBy(customer).find(
    ({ product, inclusion }) => product.code === code && inclusion.numeroPropostaCredito === numeroProposta,
  );

/** The names of a proposal's insurance, as written in its contract. */
export const insuranceNames = (customer: Customer, numeroProposta: number) =>
  products.filter(({ code }) => findIncluded(customer, numeroProposta, code)).map(({ name }) => name);

function offered(proposal: KeptProposal, { code, name, premium, coverages }: Product): insurance.Insurance {
  const part = (thousandths: number) => reais(Math.round((costOf(proposal) * thousandths) / 1000));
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

const quoteOf = ({ product, inclusion }: Included): insurance.Quote => ({
  codigoProduto: product.code,
  codigoModalidade: 3,
  codigoItemModalidade: 1,
  numeroCotacaoSeguro: inclusion.numeroContratoSeguro,
  numeroVersaoCotacao: 1,
});

const METHODS = [
  { codigoFormaPagamento: 1, nomeFormaPagamento: 'Junto com o financiamento' },
  { codigoFormaPagamento: 2, nomeFormaPagamento: 'À vista, na liberação do crédito' },
];
let issued = 880_000;

/** Adding the same insurance twice has no further effect. */
function include({ bank, customer, body }: CustomerVisit<insurance.Including>): Included {
  const { numeroPropostaCredito, codigoProdutoSeguro, codigoFormaPagamento } = body;
  findProposal(bank, customer, numeroPropostaCredito, ProposalState.FILLING_IN);
  const product = products.find(({ code }) => code === codigoProdutoSeguro);
  if (!product) throw refuse(404, 'Seguro não encontrado');
  if (!METHODS.some((method) => method.codigoFormaPagamento === codigoFormaPagamento))
    throw refuse(422, 'Escolha a forma de pagamento');
  const known = findIncluded(customer, numeroPropostaCredito, codigoProdutoSeguro);
  if (known) return known;
  const included = { product, inclusion: { numeroPropostaCredito, numeroContratoSeguro: ++issued } };
  includedBy(customer).push(included);
  return included;
}

function remove(customer: Customer, contract: number, code: number) {
  const all = includedBy(customer);
  const place = all.findIndex(({ product, inclusion }) => inclusion.numeroContratoSeguro === contract && product.code === code);
  if (place < 0) throw refuse(404, 'A proposta não inclui este seguro');
  all.splice(place, 1);
  return {};
}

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
    const responseInclude = findIncluded(customer, proposal.number, product.code)?.inclusion;
    return { response: { ...offered(proposal, product), responseInclude, indicadorEmpreendimentoSeguravel: flag(true) } };
  };

export const answers = [
  answer(insurance.requestItemsInsurancePledge, offerOne(PLEDGE), itemNeeds),
  answer(insurance.requestItemsInsuranceLife, offerOne(LIFE), itemNeeds),
  answer(
    insurance.requestItemsInsuranceAgricultural,
    ({ bank, customer, body }) => {
      const proposal = findProposal(bank, customer, body.numeroPropostaCredito);
      const listaSeguro = CROP.map((product) => {
        const included = findIncluded(customer, proposal.number, product.code);
        return { ...offered(proposal, product), cotacao: included && quoteOf(included) };
      });
      return { response: { indicadorEmpreendimentoSeguravel: flag(!proposal.item.isLivestock), listaSeguro } };
    },
    itemNeeds,
  ),
  answer(insurance.requestPaymentMethodList, () => ({ response: { listaFormaPagamento: METHODS } }), {
    fields: { codigoProdutoSeguro: ANY, codigoProdutoBanco: ANY, codigoModalidadeBanco: ANY, codigoTipoContratacao: ANY },
  }),
  answer(insurance.requestIncludeInsurancePledgeOrLife, (visit) => ({ response: include(visit).inclusion })),
  answer(insurance.requestIncludeInsuranceAgricultural, (visit) => ({ response: quoteOf(include(visit)) })),
  answer(insurance.requestDeleteInsurancePledgeOrLife, ({ customer, body }) =>
    remove(customer, body.numeroContratoSeguro, body.codigoProdutoSeguro),
  ),
  answer(
    insurance.requestDeleteInsuranceAgricultural,
    ({ customer, body }) => remove(customer, body.numeroCotacaoSeguro, body.codigoProduto),
    { fields: { codigoModalidade: ANY, codigoItemModalidade: ANY, numeroVersaoCotacao: ANY } },
  ),
];

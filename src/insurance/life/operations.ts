/*
 * Declares the requests of life insurance, from simulating plans to signing the proposal. Each is
 * a function built by `get` or `post` with its path and, where the answer is wrapped, a `read`
 * that unwraps it. Thanks to these readers the screens get plain lists and texts, and an absent
 * list arrives as an empty one. The contact and payment method lists are the exception: they stay
 * wrapped and may be absent, so their callers supply the default. A quote must exist before the
 * health, premium service, price and proposal requests, since those carry its key.
 */
import { having, mayFindNothing } from '@/core/request';
import { lifeSystem } from '../kit/systems';
import type { WireBeneficiary } from '../policies/records';
import type { WireAccount, WireSavings } from '../quote/payment/payment';
import type {
  InfoClient,
  LifePlan,
  LifePrices,
  LifeQuote,
  PremiumService,
  QuoteKey,
  WireAddress,
  WireCard,
  WireEmail,
  WirePayment,
  WirePhone,
  WireQuestionnaire,
} from './records';

const { get, post } = lifeSystem;
/**
 * Shared by the three posts that add to the customer's registration.
 */
const changes = { changes: true };

export const getInfoClient = get<void, InfoClient>('v1/cliente');
/**
 * Both fields are optional: an empty choice leaves plan and amount to the insurer. No list becomes
 * `[]`, which the plans screen reports as having no plans.
 */
export const updatePlans = post<{ codigoPlano?: number; valorCapital?: number }, LifePlan[], { listaPlano?: LifePlan[] }>(
  'v1/planos/simular',
  { read: ({ listaPlano = [] }) => listaPlano },
);
export const createLifeQuote = post<{ codigoItemModalidade: number; codigoPlano: number; valorCapital: number }, LifeQuote>(
  'v1/cotacao',
);

export const getTextHelpToppings = post<
  { codigoItemModalidade: number; codigoIdentificadorAjuda: string },
  string,
  { textoAjuda: string }
>('v1/texto-ajuda', { read: ({ textoAjuda }) => textoAjuda });
export const getPremiumServiceCoverage = post<
  QuoteKey & { codigoItemModalidade: number; codigoPessoaCotacao: number },
  PremiumService
>('v1/cotacao/servico-premium');
/**
 * Answers the prices of the quote, not its covers. The payment step builds its two plans from
 * them.
 */
export const getInfoCoverage = post<Omit<LifeQuote, 'codigoConjunto'>, LifePrices>('v1/cotacao/coberturas');

/**
 * The first request gives the number that the second puts into its path, so they can't run side by
 * side.
 */
export const getListNQuestions = get<void, { listaQuestionario: { numeroQuestionario: number }[] }>('v1/saude/questionarios');
export const getListQuestions = get<{ numeroQuestionario: number }, WireQuestionnaire>(
  'v1/saude/questionarios/{numeroQuestionario}',
);
/** The answers are sent as JSON text, both here and to the calculator. */
export const sendHealthReplies = post<QuoteKey & { numeroQuestionario: number; listaResposta: string }>('v1/saude/respostas', {
  changes: 'draft',
});

export const getCalculatorQuestions = get<void, WireQuestionnaire>('v1/calculadora/questionario');
export const sendCalculatorReplies = post<
  { codigoPerfil: number; codigoPessoaProponente?: number; listaQuestao: string },
  { valorCapitalSugerido: number; textoExplicacao?: string }
>('v1/calculadora/respostas');

export const listProfessions = get<void, { listaProfissao: { codigoProfissao: number; textoProfissao: string }[] }>(
  'v1/profissoes',
);

export const listPhones = get<void, { listaTelefone?: WirePhone[] }>('v1/contatos/telefones');
export const listEmails = get<void, { listaEmail?: WireEmail[] }>('v1/contatos/emails');
export const listAddresses = get<void, { listaEndereco?: WireAddress[] }>('v1/contatos/enderecos');
export const addPhone = post<WirePhone>('v1/contatos/telefones', changes);
export const addEmail = post<WireEmail>('v1/contatos/emails', changes);
/**
 * The answer is partial: the new `numeroSequencial` may be missing, and whoever saves an address
 * must be ready to look it up.
 */
export const addAddress = post<Omit<WireAddress, 'numeroSequencial'>, Partial<WireAddress>>('v1/contatos/enderecos', changes);

export const listPaymentMethods = get<
  void,
  { listaDado?: { listaTextoFormaPagamento: string; listaCodigoFormaPagamento: number; ordemDeApresentacao: number }[] }
>('v1/pagamento/formas');
/**
 * The count decides, not the list. With no `dadosRpst` the default count of 0 gives `[]`, and so
 * does a count of 0 with a list beside it. A count of 2 without `mtReg` also ends as `[]`.
 */
export const getConstaCorrenteService = post<void, WireAccount[], { dadosRpst?: { qtReg: number; mtReg?: WireAccount[] } }>(
  'v1/pagamento/contas',
  { ...mayFindNothing, read: ({ dadosRpst: { qtReg, mtReg = [] } = { qtReg: 0 } }) => (qtReg ? mtReg : []) },
);
export const getCartoesService = post<
  { codigoItemModalidade: number },
  WireCard[],
  { quantidadeCartao: number; listaCartao?: WireCard[] }
>('v1/pagamento/cartoes', {
  ...mayFindNothing,
  // As with the accounts, a count of 0 wins over whatever the list holds.
  read: ({ quantidadeCartao, listaCartao = [] }) => (quantidadeCartao ? listaCartao : []),
});
export const getConstaPoupancaService = post<
  { codigoPessoaContratoOperacao: number },
  WireSavings[],
  { quantidadeOcorrencias: number; listaTabela?: WireSavings[] }
>('v1/pagamento/poupancas', {
  ...mayFindNothing,
  read: ({ quantidadeOcorrencias, listaTabela = [] }) => (quantidadeOcorrencias ? listaTabela : []),
});

/**
 * The quote's key ties the order to the prices that were shown. The order itself carries no
 * amount, only the way of paying.
 */
interface LifeOrder extends QuoteKey {
  codigoProfissao: number;
  listaBeneficiario: WireBeneficiary[];
  telefone: WirePhone;
  textoEmail: string;
  numeroSequencialEndereco: number;
  paymentType: WirePayment;
}

/**
 * Being signed, it takes the password as a second argument beside the order.
 */
export const hireLife = post<LifeOrder, { propostaId: number; indicadorCancelamentoPermitido: string }>('v1/proposta', {
  signed: true,
  ...having('propostaId'),
});

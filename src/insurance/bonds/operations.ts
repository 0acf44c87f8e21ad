import { gateway, having, identifiersIn, listWith, type MayLack, needed, textNamed, withMembers, withText } from '@/core/request';
import { relationshipSystem } from '../kit/systems';
import type {
  CreditAccount,
  Draws,
  Occurrences,
  Parameter,
  Plan,
  Purchase,
  RedemptionBounds,
  Title,
  TitleDetail,
  TitleRequest,
} from './records';

const { get, post } = gateway('otc');
/** For orders whose answer says what the customer has bought or gets back. */
const signed = { signed: true, mayBeEmpty: false };
/** For orders that are only confirmed. */
const confirmed = { signed: true, mayBeEmpty: true };

type Body = Record<string, unknown>;
type Plans = { listaMatrizItem?: Plan[] };
type Pdf = { conteudo?: string };
type Done = { numeroProtocolo?: string; valor?: number };
type OfTitle = { proposal: number };
export type OfHolder = OfTitle & { cpf: string };

/** The insurer's lists. Those about cards have the same numbers as for other insurance. */
export const PARAMETERS = { CARD_BRANDS: 1343, CARD_ISSUERS: 1358, CONTACTS: 2598, PLAN_TAGS: 2612 };

// Buying bonds. `sale.ts` adds the fixed fields of these requests.
export const dadosCliente = post<void, { numeroCpfCadastroNacPessoasJuridicasCliente: string }>('v2/validarAquisicao');
export const gerarBilhete = post<Body, { quantidadeToken: number; textoToken: string }>('v1/gerarBilhete', {
  // All later requests contain it.
  ...having('textoToken', 'A seguradora não respondeu. Tente de novo em instantes.'),
});
export const listarPrazoValor = post<Body, { listaPrazoValor?: { prazo: number; valores?: number[] }[] }>('v1/listarPrazoValor', {
  list: 'listaPrazoValor',
});
/** The plan for the term and amount that were asked for. The insurer may call those something else, or not repeat them. */
type AskedPlan = Partial<Plan> &
  Pick<Plan, 'codigoPlano' | 'codigoItemComercializacao' | 'codigoIdentificacaoTitulo' | 'nomeDocumento'>;
/** The order contains all of a plan's codes, because only the insurer knows which one it needs. */
const isOrderable = (plan: object) => Object.values(identifiersIn(plan)).some(Boolean);
export const listarPlanos = post<Body, { listaMatrizItem?: AskedPlan[] }>('v2/listarPlanos', {
  list: 'listaMatrizItem',
  read: ({ listaMatrizItem }) => ({ listaMatrizItem: listaMatrizItem?.filter(isOrderable) }),
});
export const consultarSorteioPlano = post<Body, { listaSorteio?: { textoSorteio?: string; valorPremio?: number }[] }>(
  'v2/consultarSorteioPlano',
  { list: 'listaSorteio' },
);
export const consultarFormulario = post<Body, { textoLinkFormularioContratacao: string }>('v1/consultarFormulario');
export const consultarCondicoesGerais = post<Body, string, Pdf>('v1/consultarCondicoesGerais', { read: textNamed('conteudo') });
export const listarParametrosExterno = post<Body, { listaItem?: Parameter[] }>('v1/listarParametrosExterno', {
  list: 'listaItem',
});
export const listDeadlines = get<void, { quantidadeRegistro: number; listaPrazo?: { quantidadePrazoCapitalizacao: number }[] }>(
  'v1/listarPrazos/459',
  { list: 'listaPrazo' },
);
const plans = {
  list: 'listaMatrizItem' as const,
  read: ({ listaMatrizItem }: Plans): Plans => ({ listaMatrizItem: listaMatrizItem?.filter(isOrderable) }),
};
export const listPeriodicPlans = get<void, Plans>('v1/filtrarPlanosLegado/459', plans);
export const listPeriodicPlansByDeadline = get<{ deadline: string }, Plans>('v1/filtrarPlanosLegadoPrazo/459/{deadline}', plans);
export const getFullRedemptionText = get<void, { texto?: string }>('v1/textoResgateTotal', { read: withText('texto') });
type Ways = { listaFormaPagamento?: number[]; listaDiaDebito?: number[] };
export const listarTipoPagamento = get<void, Ways, Ways>('v2/listar-formas-pagamento-dia-debito/1/1', {
  kinds: { listaFormaPagamento: [Number] },
  read: withMembers({ listaFormaPagamento: /^lista.*forma/i, listaDiaDebito: /^lista.*dia/i }),
});
export const listarContasCaptalizacao = get<
  { cpf: string },
  { listaCartao?: { identificador: string; nome: string; final: string; codigoFormaPagamento: number }[] }
>('v1/listarContasCapitalizacao/{cpf}', { list: 'listaCartao', kinds: { listaCartao: [{ codigoFormaPagamento: Number }] } });
export const incluirTituloPM = post<Purchase, { numeroProposta?: number; numeroSorte?: string }>('v1/incluirTituloPM', signed);

export const consultOfferUAN = relationshipSystem.post<Body, { listaOferta?: object[] }>('v2/consultar-ofertas-clientes', {
  list: 'listaOferta',
});
export const confirmImplementationOfferCustomerOfferUAN = relationshipSystem.post<Body, object>(
  'v2/confirmar-efetivacao-oferta-cliente-kov-corretora',
  { mayBeEmpty: true },
);

// The customer's bonds. The insurer may call their members something else.
const titleIn = withMembers({
  numeroProposta: /^numero.*proposta/i,
  nomePlano: /^(nome|texto|descricao).*(plano|produto)/i,
  textoSituacao: /^(nome|texto|descricao).*(situacao|estado)/i,
  valorSaldo: /^valor.*saldo/i,
});
type Titles = { listaTitulo?: Title[] };
const titles = {
  list: 'listaTitulo',
  read: ({ listaTitulo }: Titles) => ({ listaTitulo: listaTitulo?.map(titleIn) }),
} as const;
export const listarTitulosLegado = get<{ cpf: string; ultimoTitulo: number }, Titles>(
  'v2/listarTitulosLegado/{cpf}/{ultimoTitulo}',
  titles,
);
export const listarTitulosVespan = get<{ codigoParceiro: number; cpfCnpjCliente: string; tipoPessoa: number }, Titles>(
  'v2/listarTitulosVespan/{codigoParceiro}/{cpfCnpjCliente}/{tipoPessoa}',
  titles,
);
export const consultarTituloLegado = get<OfTitle, TitleDetail>('v2/consultarTituloLegado/{proposal}', { read: titleIn });
export const consultarTituloVespan = get<OfTitle, TitleDetail>('v2/consultarTituloVespan/{proposal}', { read: titleIn });
const drawIn = withMembers({ dataSorteio: /^data/i, valorPremio: /^valor/i, textoResultado: /^(texto|descricao)/i });
const draws = {
  list: 'listaSorteio',
  read: ({ listaSorteio, ...answer }: Draws): Draws => ({
    numeroSorte: withMembers({ numeroSorte: /^numero.*sort/i })(answer).numeroSorte,
    listaSorteio: listaSorteio?.map(drawIn),
  }),
} as const;
export const consultarSorteioLegado = get<OfTitle, Draws>('v1/consultarSorteioLegado/{proposal}', draws);
export const consultarSorteioVespan = get<OfTitle, Draws>('v3/consultarSorteioVespan/{proposal}', draws);
const amounts = { valorSaldo: Number, valorResgate: Number } as const;
export const consultarSaldo = get<OfTitle, { valorSaldo?: number; valorResgate?: number }>('v1/consultarSaldo/{proposal}', {
  kinds: amounts,
  read: withMembers({ valorSaldo: /^valor.*saldo/i, valorResgate: /^valor.*resgate/i }),
});
/** Returns the requests made for the bond. */
export const consultarProposta = get<OfTitle, TitleRequest[]>('v2/consultarProposta/{proposal}', {
  read: (answer) => listWith(answer, 'textoTipoSolicitacao'),
});
export const downloadDocument = post<{ nomeDocumento: string }, string, Pdf>('v1/download-documento/buscar', {
  read: textNamed('conteudo'),
});
export const loadTermsAndConditionsPDF = (name: string) => downloadDocument({ nomeDocumento: `${name}.pdf` });

/** Returns what stands in the way of a cancellation. If there is nothing, the list can be missing. */
export const verificarCancelamentoProposta = get<OfHolder, object[], { sb199DadosRpst?: { mtOcr?: { ocr?: object[] } } }>(
  'v1/verificarCancelamentoProposta/{proposal}/{cpf}',
  { read: ({ sb199DadosRpst }) => needed(sb199DadosRpst, 'Não foi possível consultar o cancelamento.').mtOcr?.ocr ?? [] },
);
export const validarResgateTotal = get<OfHolder, Occurrences>('v2/validarResgateTotal/{proposal}/{cpf}');
export const validarResgateParcial = get<OfHolder, RedemptionBounds>('v2/validarResgateParcial/{proposal}/{cpf}', {
  kinds: { valorMinimoResgate: Number, valorMaximoResgate: Number },
});
export const validarDesistenciaRenovacao = get<OfHolder, Occurrences>('v1/validarDesistenciaRenovacao/{proposal}/{cpf}');
interface Redemption<Account> {
  valorSaldo: number;
  valorResgate: number;
  listaConta?: Account[];
}
const isKnown = (account: MayLack<CreditAccount, 'contaSelecionada'>): account is CreditAccount =>
  Boolean(account.contaSelecionada?.agencia && account.contaSelecionada.conta);
/** An account without its numbers can't receive the money. */
export const getRedeemData = get<
  OfHolder & { kind: 'total' | 'parcial' },
  Redemption<CreditAccount>,
  Redemption<MayLack<CreditAccount, 'contaSelecionada'>>
>('v1/dadosResgate/{proposal}/{cpf}/{kind}', {
  list: 'listaConta',
  kinds: amounts,
  read: ({ listaConta, ...data }) => ({ ...data, listaConta: listaConta?.filter(isKnown) }),
});
export const cancelarProposta = post<Body, Done>('v1/cancelarProposta', signed);
export const efetivarResgateTotal = post<Body, Done>('v1/efetivarResgateTotal', signed);
export const efetivarResgateParcial = post<Body, Done>('v1/efetivarResgateParcial', signed);
export const registrarCartaDesistenciaRenovacao = post<Body, Done>('v2/registrarCartaDesistenciaRenovacao', confirmed);

interface Reapplicable {
  codigoIdentificacaoTitulo: number;
  valorSaldoTitulo: number;
}

const reapplicableIn: (title: object) => Reapplicable = withMembers({
  codigoIdentificacaoTitulo: /^(codigo|numero)(identific[a-z]*)?titulo/i, // not the code of its type
  valorSaldoTitulo: /^valor/i,
});
export const listarTitulosReaplicacao = post<Body, Reapplicable[], { listaTitulo?: Reapplicable[] }>(
  'v1/listarTitulosReaplicacao',
  { list: 'listaTitulo', read: ({ listaTitulo = [] }) => listaTitulo.map(reapplicableIn) },
);
export const efetivarReaplicacaoTitulos = post<Body>('v1/efetivarReaplicacaoTitulos', confirmed);

/*
 * Declares the requests with which bonds are offered, bought, listed, redeemed and reapplied, each
 * as a function typed by its input and answer. Most go through the `otc` gateway, while the
 * personal offers use the relationship system. Names in braces in a path stand for fields of the
 * input. Where a `read` function is given, callers get its result in place of the raw answer.
 */
import { gateway, having } from '@/core/request';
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
/** For orders whose answer says what the customer gets back. */
const signed = { signed: true, ...having('numeroProtocolo') };
/** For orders that are only confirmed. */
const confirmed = { signed: true, mayBeEmpty: true };

type Body = Record<string, unknown>;
type Plans = { listaMatrizItem?: Plan[] };
type Pdf = { conteudo: string };
/**
 * Takes the document out of its wrapper, so that callers receive the string itself.
 */
const contentOf = ({ conteudo }: Pdf) => conteudo;
type Done = { numeroProtocolo?: string; valor?: number };
type OfTitle = { proposal: number };
/**
 * Requests of this type carry the CPF in their path. Reports that name a path must leave it out,
 * which the bond tests check.
 */
export type OfHolder = OfTitle & { cpf: string };

/** The insurer's lists. Those about cards have the same numbers as for other insurance. */
export const PARAMETERS = { CARD_BRANDS: 1343, CARD_ISSUERS: 1358, CONTACTS: 2598, PLAN_TAGS: 2612 };

// Buying bonds. `sale.ts` adds the fixed fields of these requests.
export const dadosCliente = post<void, { numeroCpfCadastroNacPessoasJuridicasCliente: string }>('v2/validarAquisicao');
export const gerarBilhete = post<Body, { quantidadeToken: number; textoToken: string }>('v1/gerarBilhete');
/**
 * Amounts belong to a term, so another term can offer other amounts. Both the list and the amounts
 * within it can be missing.
 */
export const listarPrazoValor = post<Body, { listaPrazoValor?: { prazo: number; valores?: number[] }[] }>('v1/listarPrazoValor');
/** The plans for the term and amount that were asked for. */
export const listarPlanos = post<Body, Plans>('v2/listarPlanos');
export const consultarSorteioPlano = post<Body, { listaSorteio?: { textoSorteio?: string; valorPremio?: number }[] }>(
  'v2/consultarSorteioPlano',
);
export const consultarFormulario = post<Body, { textoLinkFormularioContratacao: string }>('v1/consultarFormulario');
/**
 * The second type is what callers get after `read`; the third is the shape of the raw answer.
 */
export const consultarCondicoesGerais = post<Body, string, Pdf>('v1/consultarCondicoesGerais', { read: contentOf });
export const listarParametrosExterno = post<Body, { listaItem?: Parameter[] }>('v1/listarParametrosExterno');
/**
 * The terms returned here are the values that `listPeriodicPlansByDeadline` takes as `deadline`.
 * Both paths carry the same fixed number, as does the unfiltered list.
 */
export const listDeadlines = get<void, { quantidadeRegistro: number; listaPrazo?: { quantidadePrazoCapitalizacao: number }[] }>(
  'v1/listarPrazos/459',
);
export const listPeriodicPlans = get<void, Plans>('v1/filtrarPlanosLegado/459');
export const listPeriodicPlansByDeadline = get<{ deadline: string }, Plans>('v1/filtrarPlanosLegadoPrazo/459/{deadline}');
export const getFullRedemptionText = get<void, { texto: string }>('v1/textoResgateTotal');
type Ways = { listaFormaPagamento?: number[]; listaDiaDebito?: number[] };
export const listarTipoPagamento = get<void, Ways>('v2/listar-formas-pagamento-dia-debito/1/1');
export const listarContasCaptalizacao = get<
  { cpf: string },
  { listaCartao?: { identificador: string; nome: string; final: string; codigoFormaPagamento: number }[] }
>('v1/listarContasCapitalizacao/{cpf}');
/**
 * A purchase is identified by its proposal number and not by a protocol number, so it can't share
 * the `signed` options. The lucky number `numeroSorte` is optional.
 */
export const incluirTituloPM = post<Purchase, { numeroProposta: number; numeroSorte?: string }>('v1/incluirTituloPM', {
  signed: true,
  ...having('numeroProposta'),
});

/**
 * Without a personal offer the list can be missing as well as empty, so callers have to check for
 * both.
 */
export const consultOfferUAN = relationshipSystem.post<Body, { listaOferta?: object[] }>('v2/consultar-ofertas-clientes');
export const confirmImplementationOfferCustomerOfferUAN = relationshipSystem.post<Body, object>(
  'v2/confirmar-efetivacao-oferta-cliente-kov-corretora',
  { mayBeEmpty: true },
);

// The customer's bonds.
type Titles = { listaTitulo?: Title[] };
/**
 * Titles come from two sources, each with its own requests for the list, the details and the
 * draws. Both lists have the same answer type, so their entries can be handled alike.
 */
export const listarTitulosLegado = get<{ cpf: string; ultimoTitulo: number }, Titles>(
  'v2/listarTitulosLegado/{cpf}/{ultimoTitulo}',
);
export const listarTitulosVespan = get<{ codigoParceiro: number; cpfCnpjCliente: string; tipoPessoa: number }, Titles>(
  'v2/listarTitulosVespan/{codigoParceiro}/{cpfCnpjCliente}/{tipoPessoa}',
);
/**
 * The proposal number alone doesn't tell which source holds the title. The caller has to choose
 * between this request and the next one.
 */
export const consultarTituloLegado = get<OfTitle, TitleDetail>('v2/consultarTituloLegado/{proposal}');
export const consultarTituloVespan = get<OfTitle, TitleDetail>('v2/consultarTituloVespan/{proposal}');
export const consultarSorteioLegado = get<OfTitle, Draws>('v1/consultarSorteioLegado/{proposal}');
export const consultarSorteioVespan = get<OfTitle, Draws>('v3/consultarSorteioVespan/{proposal}');
export const consultarSaldo = get<OfTitle, { valorSaldo: number; valorResgate: number }>('v1/consultarSaldo/{proposal}');
/** Returns the requests made for the bond. */
export const consultarProposta = get<OfTitle, TitleRequest[], { listaSolicitacao?: TitleRequest[] }>(
  'v2/consultarProposta/{proposal}',
  {
    // A missing list is read as an empty one, so callers can loop over the result without a check.
    read: ({ listaSolicitacao = [] }) => listaSolicitacao,
  },
);
export const downloadDocument = post<{ nomeDocumento: string }, string, Pdf>('v1/download-documento/buscar', {
  read: contentOf,
});
/**
 * Adds the extension itself, so the name must come without it: "regras" asks for "regras.pdf".
 */
export const loadTermsAndConditionsPDF = (name: string) => downloadDocument({ nomeDocumento: `${name}.pdf` });

/** Returns what stands in the way of a cancellation. If there is nothing, the list can be missing. */
export const verificarCancelamentoProposta = get<OfHolder, object[], { sb199DadosRpst: { mtOcr?: { ocr?: object[] } } }>(
  'v1/verificarCancelamentoProposta/{proposal}/{cpf}',
  { read: ({ sb199DadosRpst }) => sb199DadosRpst.mtOcr?.ocr ?? [] },
);
export const validarResgateTotal = get<OfHolder, Occurrences>('v2/validarResgateTotal/{proposal}/{cpf}');
/**
 * Unlike the check for a full redemption, this one returns the lowest and highest amounts that can
 * be redeemed.
 */
export const validarResgateParcial = get<OfHolder, RedemptionBounds>('v2/validarResgateParcial/{proposal}/{cpf}');
export const validarDesistenciaRenovacao = get<OfHolder, Occurrences>('v1/validarDesistenciaRenovacao/{proposal}/{cpf}');
/**
 * `kind` is the last part of the path, so a partial redemption asks for an address that ends in
 * "/parcial". The list of accounts for the credit can be missing.
 */
export const getRedeemData = get<
  OfHolder & { kind: 'total' | 'parcial' },
  { valorSaldo: number; valorResgate: number; listaConta?: CreditAccount[] }
>('v1/dadosResgate/{proposal}/{cpf}/{kind}');
/**
 * The first three orders use `signed`, because the customer is shown what comes back. The fourth
 * uses `confirmed` and may be answered with nothing.
 */
export const cancelarProposta = post<Body, Done>('v1/cancelarProposta', signed);
export const efetivarResgateTotal = post<Body, Done>('v1/efetivarResgateTotal', signed);
export const efetivarResgateParcial = post<Body, Done>('v1/efetivarResgateParcial', signed);
export const registrarCartaDesistenciaRenovacao = post<Body, Done>('v2/registrarCartaDesistenciaRenovacao', confirmed);

interface Reapplicable {
  codigoIdentificacaoTitulo: number;
  valorSaldoTitulo: number;
}
/**
 * Gives the titles that can be reapplied with their balances, or an empty array when the answer
 * has no list.
 */
export const listarTitulosReaplicacao = post<Body, Reapplicable[], { listaTitulo?: Reapplicable[] }>(
  'v1/listarTitulosReaplicacao',
  { read: ({ listaTitulo = [] }) => listaTitulo },
);
/**
 * The answer can be empty, so there is no protocol number to rely on after a reapplication.
 */
export const efetivarReaplicacaoTitulos = post<Body>('v1/efetivarReaplicacaoTitulos', confirmed);

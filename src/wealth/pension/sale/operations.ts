import { GENERAL_ERROR_MESSAGE } from '@/core/errors';
import { needed } from '@/core/request';
import { type Cents, Money } from '@/core/text';
import { checkCount, checkList, pension } from '../shared/answers';
import type { ServerText } from '../shared/texts';

/** Use `clientOf` to read these. */
export interface PensionClient {
  indicadorFuncionarioKovara?: string;
  indicadorPrivate?: string;
  indicadorPessoaPoliticamenteExposta?: string;
}

export interface ClientCheck extends PensionClient {
  /** "S" if this customer can buy a plan. */
  indicadorConformidade: string;
  indicadorFatca: string;
  indicadorCorrespondente: string;
}

const CHECK_CLIENT_PENSION_PLAN = 'v1/vendas/cliente/conformidade';
export const checkClientPensionPlan = pension.get<void, ClientCheck>(CHECK_CLIENT_PENSION_PLAN, { check: checkCount });
/** For children's plans, where only the list of errors decides. */
export const getCheckClient3 = pension.get<void, ClientCheck>(CHECK_CLIENT_PENSION_PLAN, { check: checkList });

export interface Phone {
  ddd: string;
  numero: string;
}

export interface Address {
  cep: string;
  street: string;
  district?: string;
  city: string;
  state?: string;
}

export interface PersonalData extends PensionClient {
  nome: string;
  apelido: string;
  cpf: string;
  dataNascimento?: string;
  codigoSexoInt: number;
  listaEndereco?: Address[];
}

export const getSummaryData = pension.get<void, PersonalData>('v2/vendas/cliente/dados-pessoais', {
  check: checkList,
});

type Texts = { retornoConsultar?: { listaConteudo?: ServerText[] } };
const textsAt = (path: string, check: typeof checkList) =>
  pension.get(path, { check, read: (answer: Texts) => answer.retornoConsultar?.listaConteudo ?? [] });
export const retrieveInformationalTextsRequest = textsAt('v1/vendas/textos', checkCount);
export const getInformativeText = textsAt('v1/vendas/junior/textos', checkList);
export const getInformativeTextV3 = textsAt('v3/vendas/universo-junior/textos', checkList);

export interface ProductCard {
  numeroIdentificadorCartao: number;
  textoTitulo: string;
  textoDescricao: string;
}

export interface CardRequest {
  numeroFlagFuncionarioKov: 1 | 2;
  /** 1 for adults' plans, 2 for children's. */
  codigoTipoRota: 1 | 2;
  textoFlagPrivate?: string;
  textoFlagInvestidorQualificado: 'N';
}

type Cards = { textoListaRespostaCartao?: ProductCard[] };
const cardsWith = (check: typeof checkList) =>
  pension.post<CardRequest, ProductCard[], Cards>('v2/vendas/cartoes', {
    check,
    read: (answer) => answer.textoListaRespostaCartao ?? [],
  });
export const postCards = cardsWith(checkList);
export const postEducationCards = cardsWith(checkCount);

export interface WireSimulation {
  /** The operations for children's plans use the second name. */
  numeroSimulacao?: number;
  numeroIdentificarSimulacao?: number;
  valorContribuicaoMensal: number;
  valorContribuicaoExtraInicio: number;
  valorReservaProjetado: number;
  valorRendaMensal?: number;
  dataSaida: string;
}

/** Amounts are in cents. Each simulation has its own number, so the customer buys exactly what was shown. */
export interface Simulation {
  id: number;
  monthly: Cents;
  /** Paid once, at the start. */
  initial: Cents;
  /** The plan's expected value on the date `exit`. */
  reserve: Cents;
  income: Cents;
  exit: string;
}

export const readSimulation = (wire: WireSimulation): Simulation => ({
  id: wire.numeroSimulacao ?? wire.numeroIdentificarSimulacao ?? 0,
  monthly: Money.cents(wire.valorContribuicaoMensal),
  initial: Money.cents(wire.valorContribuicaoExtraInicio),
  reserve: Money.cents(wire.valorReservaProjetado),
  income: Money.cents(wire.valorRendaMensal ?? 0),
  exit: wire.dataSaida,
});

/** A simulation that can become a plan. The order needs its number. */
export function readOffer(wire: WireSimulation): Simulation {
  const simulation = readSimulation(wire);
  needed(simulation.id, GENERAL_ERROR_MESSAGE);
  return simulation;
}

export type Simulated = { textoRespostaSimular: WireSimulation };

type Questions = { listaPergunta?: { numeroPergunta: number; textoPergunta: string }[] };
export const getHealthQuestions = pension.get('v1/vendas/perguntas-saude', {
  read: (answer: Questions) => answer.listaPergunta ?? [],
});

export const getBranchInformationRequest = pension.get<
  { agencia: string },
  string,
  { nomeUnidadeOrganizacionalReduzido?: string }
>('v1/agencias/{agencia}', { read: (answer) => answer.nomeUnidadeOrganizacionalReduzido ?? '' });

export interface HiringRecord {
  numeroSimulacao: number;
  textoTipoPlano: string;
  numeroTipoTributacao: number;
  numeroDiaDebito: number;
  codigoPerfilInvestidor?: number;
  dadoJunior?: { nome: string; cpf: string; dataNascimento: string };
  listaRisco: {
    codigoCobertura: number;
    valorContribuicaoRisco: number;
    valorBeneficioRisco: number;
    numeroProcessoSusepRisco: string;
  }[];
  listaRespostaSaude: { numeroPergunta: number; indicadorResposta: string }[];
  textoOrigemRecurso?: string;
  emailParam?: string;
  phoneParam?: Phone;
  addressParam?: Address;
  /** The text that the customer has agreed to. */
  textoAutorizacaoWhatsapp?: string;
}

/** The new plan's number or its proof. What it costs is known from the simulation that it was made from. */
export interface Hired {
  numeroProposta?: number;
  textoMatricula?: string;
  /** The pension company chooses it if the customer hasn't. */
  numeroDiaDebito?: number;
  numeroAutenticacao?: string;
}

export const hirePensionPlanRequisition = pension.post<HiringRecord, Hired>('v1/vendas/contratacao', {
  signed: true,
  read(answer) {
    needed(answer.textoMatricula || answer.numeroAutenticacao);
    return answer;
  },
});

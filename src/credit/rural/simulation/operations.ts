import { having, listOrNothing, mayFindNothing } from '@/core/request';
import type { Flag, ProposalKey } from '../records';
import { agro } from '../requests';

export interface FinanciableEnterprise {
  codigoItemFinanciavel: number;
  numeroSequencialEmpreendimento: number;
  textoDescricaoItem: string;
  /** For example already planted, or still to be planted. */
  estadosObjeto?: { codigoEstadoObjeto: number; textoEstadoObjeto: string }[];
}
export interface CreditDestination {
  codigoDestinacaoCredito: number;
  textoDescricaoDestinacaoCredito: string;
  empreendimentosFinanciaveis: FinanciableEnterprise[];
}
interface FinancingObjects {
  destinacoes: CreditDestination[];
  especiesGarantia: { codigoEspecieGarantia: number; nomeEspecieGarantia: string }[];
}
export const requestFinancingObjects = agro.post<void, FinancingObjects>('v1/simulacoes/objetos');

export interface City {
  codigoMunicipioIBGE: number;
  codigoMunicipioKov: number;
  nomeMunicipio: string;
}
export interface PropertyLocation extends City {
  codigoImovel: number;
  nomeImovel: string;
}
/** The customer's land. */
export const requestPropertyLocation = agro.post<void, PropertyLocation[], { imoveis?: PropertyLocation[] }>(
  'v1/simulacoes/imoveis',
  { ...mayFindNothing, read: ({ imoveis = [] }) => imoveis },
);
interface FederativeUnit {
  /** This system's own code, not the abbreviation. */
  codigoUnidadeFederativa: number;
  nomeUnidadeFederativa: string;
}
export const requestFederativeUnits = agro.post<void, { unidadesFederativas?: FederativeUnit[] }>(
  'v1/simulacoes/unidades-federativas',
);
export const requestCities = agro.post<Pick<FederativeUnit, 'codigoUnidadeFederativa'>, { municipios?: City[] }>(
  'v1/simulacoes/municipios',
);

/** The customer's choices in the first step. */
export interface SelectedData {
  codigoDestinacaoCredito: number;
  codigoItemFinanciavel: number;
  numeroSequencialEmpreendimento: number;
  codigoEspecieGarantia: number;
}
export interface SimulationCreditRequest extends SelectedData {
  codigoEstadoObjeto: number;
  /** In reais. */
  valorItemFinanciavel: number;
  codigoMunicipioIBGE: number;
  codigoMunicipioKov: number;
}

/** Dates are "DD.MM.YYYY". */
export interface ChargeTerms {
  quantidadeMinimaParcelaReposicao: number;
  quantidadeMaximaParcelaReposicao: number;
  /** The possible days of the month for instalments. */
  diaBaseMinimo: number;
  diaBaseMaximo: number;
  dataMinimaPrimeiraParcela: string;
  dataMaximaPrimeiraParcela: string;
}
export interface PeriodicityCondition {
  codigoPeriodicidadeReposicao: number;
  nomePeriodicidadeReposicao: string;
  /** The conditions if interest is paid during the grace period, and if it is paid with the later instalments. */
  condicoesEncargoComCarencia: ChargeTerms;
  condicoesEncargoSemCarencia: ChargeTerms;
}
export interface CreditLineCondition {
  codigoLinhaCredito: number;
  nomeLinhaCredito: string;
  percentualJuroAnual: number;
  valorMaximoFinanciavel: number;
  condicaoPeriodicidade: PeriodicityCondition[];
}
export interface SuggestedCredit {
  nenhumaLinhaDisponivel: boolean;
  linhasCredito?: CreditLineCondition[];
}
export const requestSuggestionCredit = agro.post<SimulationCreditRequest, SuggestedCredit>('v1/simulacoes/sugestao');

export interface ChosenConditions extends SimulationCreditRequest {
  codigoLinhaCredito: number;
  valorFinanciado: number;
  codigoPeriodicidadeReposicao: number;
  indicadorPagamentoEncargoCarencia: Flag;
  quantidadeParcelaReposicao: number;
  dataPrimeiraParcela: string;
}
export interface SimulatedCredit {
  valorParcela: number;
  /** The interest paid before the first instalment. */
  valorEncargoCarencia: number;
  valorTotal: number;
  dataUltimaParcela: string;
}
export const requestSimulationCredit = agro.post<ChosenConditions, SimulatedCredit>('v1/simulacoes/simular');

export interface Phone {
  contatoPreferencial: boolean;
  numeroDDD: string;
  numeroTelefone: string;
}
export const listPhones = agro.post<void, Phone[]>('v1/clientes/telefones', listOrNothing);

/**
 * Each customer can have only one request at a time. If there is another one, the bank ignores this and says so in the answer.
 */
export const requestCredit = agro.post<
  ChosenConditions & { telefoneContato: string },
  Partial<ProposalKey> & { indicadorSolicitacaoEmAndamento: Flag }
>('v1/simulacoes/solicitar', { changes: true, ...having('indicadorSolicitacaoEmAndamento') });

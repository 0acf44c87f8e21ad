import { KovError } from '@/core/errors';
import { listIn, type MayLack } from '@/core/request';
import type { Flag, ProposalKey } from '../records';
import { FAILURE, find, present, query } from '../requests';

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
  empreendimentosFinanciaveis?: FinanciableEnterprise[];
}
interface FinancingObjects {
  destinacoes: CreditDestination[];
  especiesGarantia: { codigoEspecieGarantia: number; nomeEspecieGarantia: string }[];
}
export const requestFinancingObjects = query<void, FinancingObjects, Partial<FinancingObjects>>('simulacoes/objetos', {
  read: ({ destinacoes, especiesGarantia }) => ({
    destinacoes: present(destinacoes),
    especiesGarantia: present(especiesGarantia),
  }),
});

export interface City {
  codigoMunicipioIBGE: number;
  codigoMunicipioKov: number;
  nomeMunicipio: string;
}
export interface PropertyLocation extends City {
  codigoImovel?: number;
  nomeImovel?: string;
}
/** The customer's land. */
export const requestPropertyLocation = find<void, PropertyLocation[], { imoveis: PropertyLocation[] }>(
  'simulacoes/imoveis',
  ({ imoveis = [] }) => imoveis,
);
export interface FederativeUnit {
  /** This system's own code, not the abbreviation. */
  codigoUnidadeFederativa: number | string;
  nomeUnidadeFederativa: string;
}
export const requestFederativeUnits = query<void, { unidadesFederativas?: FederativeUnit[] }>('simulacoes/unidades-federativas');
export const requestCities = query<Pick<FederativeUnit, 'codigoUnidadeFederativa'>, { municipios?: City[] }>(
  'simulacoes/municipios',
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
  dataMinimaPrimeiraParcela?: string;
  dataMaximaPrimeiraParcela?: string;
}
export interface PeriodicityCondition {
  codigoPeriodicidadeReposicao: number;
  nomePeriodicidadeReposicao: string;
  /** The conditions if interest is paid during the grace period, and if it is paid with the later instalments. One may be missing. */
  condicoesEncargoComCarencia?: ChargeTerms;
  condicoesEncargoSemCarencia?: ChargeTerms;
}
export interface CreditLineCondition {
  codigoLinhaCredito: number;
  nomeLinhaCredito: string;
  percentualJuroAnual?: number;
  /** Without it, the whole price can be financed. */
  valorMaximoFinanciavel?: number;
  condicaoPeriodicidade: PeriodicityCondition[];
}
export interface SuggestedCredit {
  nenhumaLinhaDisponivel?: boolean;
  linhasCredito?: CreditLineCondition[];
}
export const requestSuggestionCredit = query<
  SimulationCreditRequest,
  SuggestedCredit,
  Omit<SuggestedCredit, 'linhasCredito'> & { linhasCredito?: MayLack<CreditLineCondition, 'condicaoPeriodicidade'>[] }
>('simulacoes/sugestao', {
  read({ linhasCredito: told = [], ...suggested }) {
    // Nobody can choose a line without saying how to pay it back.
    const linhasCredito = told.flatMap(({ condicaoPeriodicidade, ...line }) =>
      condicaoPeriodicidade ? [{ ...line, condicaoPeriodicidade }] : [],
    );
    if (told.length > 0 && linhasCredito.length === 0) throw new KovError(FAILURE);
    return { ...suggested, linhasCredito };
  },
});

export interface ChosenConditions extends SimulationCreditRequest {
  codigoLinhaCredito: number;
  valorFinanciado: number;
  codigoPeriodicidadeReposicao: number;
  indicadorPagamentoEncargoCarencia: Flag;
  quantidadeParcelaReposicao: number;
  dataPrimeiraParcela: string;
}
export interface SimulatedCredit {
  valorParcela?: number;
  /** The interest paid before the first instalment. */
  valorEncargoCarencia?: number;
  valorTotal?: number;
  dataUltimaParcela?: string;
}
export const requestSimulationCredit = query<ChosenConditions, SimulatedCredit>('simulacoes/simular');

export interface Phone {
  contatoPreferencial?: boolean;
  numeroDDD: number | string;
  numeroTelefone: number | string;
}
export const listPhones = find<void, Phone[], object>('clientes/telefones', (found) => listIn(found as Record<string, Phone[]>));

/**
 * Each customer can have only one request at a time. If there is another one, the bank ignores this and says so in the answer.
 */
export const requestCredit = query<
  ChosenConditions & { telefoneContato: string },
  Partial<ProposalKey> & { indicadorSolicitacaoEmAndamento: Flag }
>('simulacoes/solicitar', { changes: true });

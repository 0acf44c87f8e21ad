/*
 * Declares the calls to the bank for salary advances, with the data that they send and receive.
 * Each call comes from the same gateway and has a path, types and options, mostly with a message
 * for failures. Where the bank's answer differs from what the app wants, a third type describes
 * the answer and "read" converts it. A new request needs terms and a beneficiary, and refers to
 * its documents by the number of a dossier. Later calls identify the request by the employee's
 * registration and the number that the bank gave it.
 */
import { DateUtil } from '@/core/date';
import { failsWith, gateway, having } from '@/core/request';
import type { ASEDocumentType, ASEMedicalRegistrationType, ASERequestType } from './kinds';

/** Amounts are in reais, dates are "DD/MM/YYYY". */
export interface RequestTerms {
  codigoTipoAssistenciaSocial: ASERequestType;
  valorMaximo: number;
  quantidadeMaximaParcela: number;
  valorMinimoParcela: number;
  /** Only multiples of twelve instalments are possible. */
  indicadorParcelaAnual?: 'S' | 'N';
}

/**
 * The code identifies the dependant in a new request, where 0 is reserved for the employee.
 */
export interface Dependant {
  codigo: number;
  nome: string;
  parentesco: string;
}

/**
 * The form in which a document goes to the bank. The app keeps values in cents, and toSend
 * converts them to reais.
 */
export interface SentDocument {
  conteudo: string;
  dataEmissao: string;
  codigoTipoDocumento: ASEDocumentType;
  valor: number;
  format: string;
}

/**
 * A request as the app's list uses it, converted from WireItem.
 */
export interface RequestItem {
  id: number;
  typePAS: ASERequestType;
  requestValue: number;
  requestDate: string;
  /**
   * A plain number, because the bank may send a state that the app doesn't know. The details
   * screen then offers every action that the type and date allow.
   */
  state: number;
}

/**
 * The bank's own names for a listed request. They are used only in listByRegistration, so a change
 * there stays in one place.
 */
interface WireItem {
  numeroSequencialAssistenciaSocial: number;
  codigoTipoAssistenciaSocial: ASERequestType;
  valorRequisitado: number;
  timestampEstadoSolicitacao: string;
  codigoEstadoAssistenciaSocial: number;
}

export interface Instalment {
  numero: number;
  valor: number;
  indicadorPaga?: 'S' | 'N';
}

/**
 * The content is left out, as it can be large and is fetched separately with findDossierDocument.
 */
export interface DossierDocument extends Omit<SentDocument, 'conteudo'> {
  codigoDocumento: number;
}

export interface RequestDetail {
  state: number;
  /** The bank's reason for a refusal. */
  reason?: string;
  requestValue: number;
  /**
   * The last day for sending receipts. The details screen stops offering that once it has passed.
   */
  limitDate: string;
  /** The dates are empty if this type of request doesn't need them. */
  treatmentStartDate: string;
  treatmentEndDate: string;
  parcels?: Instalment[];
  beneficiary: string;
  /**
   * Needed together with a document's code to fetch its content.
   */
  numeroDossieEletronico: number;
  documents?: DossierDocument[];
}

export interface NewRequest {
  codigoMatriculaFuncionarioTitular: string;
  codigoTipoAssistenciaSocial: ASERequestType;
  valorRequisitado: number;
  quantidadeParcela: number;
  /** 0 for the employee. */
  codigoBeneficiario: number;
  dataInicioTratamento: string;
  dataFimTratamento: string;
  numeroRegistroProfissional: string;
  siglaUfRegistroProfissional: string;
  /**
   * firstDocumentFieldsByType gives values for this and the next two fields. A dental request has
   * the estimate's date and value, one for glasses has only dataLaudoMedico, and the other types
   * have empty dates and 0.
   */
  dataOrcamento: string;
  dataLaudoMedico: string;
  valorOrcamento: number;
  /**
   * The number that includeDossier returns, so the documents must be sent before the request.
   */
  numeroDossieEletronico: number;
}

/**
 * Identifies an existing request in the calls that look it up, cancel it, undo it or pay it off.
 */
interface OfRequest {
  codigoMatriculaFuncionarioTitular: string;
  numeroSequencialAssistenciaSocial: number;
}

/**
 * What cancelling and paying off answer. The screens for them build the same shape from the
 * request's detail when they look up the outcome.
 */
interface State {
  codigoEstadoAssistenciaSocial: number;
}

/** The result of checking the professional's registration number. */
export enum ResponseCrmValidateCodigoRetorno {
  /**
   * Success is 0 and thus falsy, so the code must be compared with this value and not tested for
   * truth.
   */
  Success = 0,
  Failure = 5,
}

const { post } = gateway('ase');

/**
 * Takes no input. If the bank leaves out the list, the result is empty rather than undefined.
 */
export const listTerms = post<void, RequestTerms[], { listaTipo?: RequestTerms[] }>('v1/assistencia/tipos', {
  read: ({ listaTipo = [] }) => listaTipo,
});
/** In reais per month. */
export const findMargin = post<{ matricula: string }, { valorMargemConsignavel: number }>(
  'v1/assistencia/margem',
  failsWith('Erro ao consultar margem consignável.'),
);
export const listDependants = post<{ matricula: string }, Dependant[], { listaDependente?: Dependant[] }>(
  'v1/assistencia/dependentes',
  { otherwise: 'Erro ao consultar dependentes.', read: ({ listaDependente = [] }) => listaDependente },
);
/**
 * The council tells the bank in which register to look, as doctors and dentists have different
 * ones. An answer can still carry the code for a failure, so callers have to read it.
 */
export const validateProfessional = post<
  { numeroRegistro: string; siglaUf: string; codigoConselho: ASEMedicalRegistrationType },
  { codigoRetorno: ResponseCrmValidateCodigoRetorno }
>('v1/assistencia/profissional', failsWith('Não foi possível localizar o CRM.'));

/**
 * Marked as a change, unlike the lookups, because it creates something at the bank.
 */
export const includeDossier = post<{ matricula: string; listaDocumentos: SentDocument[] }, { numeroDossieEletronico: number }>(
  'v1/assistencia/dossie/incluir',
  { changes: true, ...failsWith('Erro ao incluir Dossiê.') },
);
export const findDossierDocument = post<
  { numeroDossieEletronico: number; codigoDocumento: number },
  { conteudo: string; format: string }
>('v1/assistencia/dossie/consultar', failsWith('Erro ao consultar dossiê.'));

export const listByRegistration = post<
  { codigoMatriculaFuncionarioTitular: string },
  RequestItem[],
  { listaOcorrenciaAssistenciaSocial?: WireItem[] }
>('v1/assistencia/listarPorMatricula', {
  ...failsWith('Erro ao listar ASE por matrícula.'),
  // A missing list counts as no requests. The timestamp of the state becomes the formatted
  // requestDate.
  read: ({ listaOcorrenciaAssistenciaSocial: list = [] }) =>
    list.map((item) => ({
      id: item.numeroSequencialAssistenciaSocial,
      typePAS: item.codigoTipoAssistenciaSocial,
      requestValue: item.valorRequisitado,
      requestDate: DateUtil.format(item.timestampEstadoSolicitacao),
      state: item.codigoEstadoAssistenciaSocial,
    })),
});
export const findRequest = post<OfRequest, RequestDetail>('v1/assistencia/consultar', failsWith('Erro ao obter detalhamento.'));
export const findAccount = post<
  { matricula: string },
  { agency: string; account: string },
  Record<'agencia' | 'agenciaDv' | 'contaCorrente' | 'contaCorrenteDv', string>
>('v1/assistencia/conta', {
  ...failsWith('Erro ao consultar conta.'),
  // Joins each number with its check digit, so 1234 and 5 become "1234-5".
  read: ({ agencia, agenciaDv, contaCorrente, contaCorrenteDv }) => ({
    agency: `${agencia}-${agenciaDv}`,
    account: `${contaCorrente}-${contaCorrenteDv}`,
  }),
});
/**
 * A signed call, which takes the customer's password besides the data. The number in the answer
 * identifies the request from then on.
 */
export const includeRequest = post<NewRequest, { numeroSequencialAssistenciaSocial: number }>('v1/assistencia/incluir', {
  signed: true,
  ...having('numeroSequencialAssistenciaSocial'),
  otherwise: 'Erro ao incluir ASE.',
});
/**
 * Adds receipts to a request that already exists. It has no result type, because the answer may be
 * empty.
 */
export const includeDocumentsPosteriorly = post<{
  codigoTipoAssistenciaSocial: ASERequestType;
  numeroSequencialAssistenciaSocial: number;
  numeroDossie: number;
  valor: number;
  listaDocumentos: SentDocument[];
}>('v1/assistencia/incluirDocumentos', { mayBeEmpty: true, otherwise: 'Erro ao incluir documentos.' });
export const cancelRequest = post<OfRequest, State>('v1/assistencia/cancelar', {
  changes: true,
  ...failsWith('Erro ao cancelar ASE.'),
});
/**
 * Returns the number of the dossier that belonged to the undone request.
 */
export const undoRequest = post<OfRequest, { docieNumber: number }, { dadosRequisicao?: { numeroDossieEletronico?: number } }>(
  'v1/assistencia/desfazer',
  {
    changes: true,
    ...failsWith('Erro ao desfazer inclusão de ASE.'),
    // Both levels may be missing in the answer. The result is then 0, which callers must not take
    // for a real dossier.
    read: ({ dadosRequisicao }) => ({ docieNumber: dadosRequisicao?.numeroDossieEletronico ?? 0 }),
  },
);
/**
 * Signed like a new request, since it moves money, whereas cancelling needs no password.
 */
export const payOffRequest = post<OfRequest, State>('v1/assistencia/liquidar', {
  signed: true,
  ...having('codigoEstadoAssistenciaSocial'),
  otherwise: 'Erro ao liquidar ASE.',
});

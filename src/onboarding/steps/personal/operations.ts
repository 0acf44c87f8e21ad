/*
 * Defines the calls for the applicant's personal data and the lists that fill in its choices.
 * Loading and saving share BasicData, where each field is optional because a step sends just its
 * own part. The `read` functions turn the bank's differently named rows into options with an id
 * and a label, so that callers don't depend on the names in each answer. The document types are
 * the exception: they keep their photo tips, and are reduced to options separately.
 */
import { KovError } from '@/core/errors';
import type { Option } from '@/design-system/components/choice/options';
import type { OpeningClient } from '../../core/client';
import { opening } from '../../core/operations';
import { type Listed, optionsOf } from '../form/options';

/** The applicant's data on file. Dates are "31.12.1990". */
export interface BasicData {
  dataNascimento?: string;
  nomeMae?: string;
  nomePai?: string;
  /** Unlike the other codes, it may be a letter. */
  codigoSexo?: number | string;
  codigoEscolaridade?: number;
  codigoEstadoCivil?: number;
  /**
   * Saved as 0 for applicants who aren't married, which overwrites a regime chosen before the
   * marital status was changed.
   */
  codigoRegimeBem?: number;
  indicadorUniaoEstavel?: 'S' | 'N';
  /**
   * State and city are kept together because cities are listed by state: the form needs the state
   * to load the list in which the city's code is found.
   */
  cidadeNascimento?: { siglaUf: string; cdMun: number };
  codigoCurso?: number;
  dataPrevisaoFimCurso?: string;

  codigoTipoDocumentoIdentificacao?: number;
  /** 0 if there is none. */
  numeroDocumentoIdentificacao?: number | string;
  /** The issuing authority and its state, for example "SSP SP". */
  nomeOrgaoEmitenteDocumentoIdentificacao?: string;
  dataEmissaoDocumentoIdentificacao?: string;
}

export const findBasicData = opening.post<
  { numeroCpfSecretariaReceitaFederal?: string; numeroProtocoloSolicitacaoConta?: number },
  BasicData
>('v1/pessoa/dados-basicos');

export const loadUserData = ({ cpf, protocol }: OpeningClient): Promise<BasicData> =>
  findBasicData({ numeroCpfSecretariaReceitaFederal: cpf, numeroProtocoloSolicitacaoConta: protocol });

/** Only changes the fields that are sent, so it can safely be sent twice. */
export const saveBasicData = opening.post<{
  numeroProtocoloSolicitacaoConta?: number;
  numeroTarefaConta: number;
  dados: BasicData;
}>('v1/pessoa/gravar', { changes: 'draft' });

export interface GuidanceItem {
  /** The number shown next to the tip. */
  icone: number;
  textoOrientacao: string;
}

export interface DocumentType {
  codigoTipoDocumento: number;
  textoTipoDocumento: string;
  tituloOrientacoes?: string;
  documentosOrientacoes?: GuidanceItem[];
}

/** The identity documents that the bank accepts. */
export const listDocuments = opening.post<void, { items?: DocumentType[] }>('v1/documento/tipos');
/**
 * Drops the photo tips, for a form that only needs the type's code and name.
 */
export const listDocumentKinds = async () =>
  optionsOf((await listDocuments()).items, 'codigoTipoDocumento', 'textoTipoDocumento');

export const listUfs = opening.post<void, Option[], { items?: { siglaUf?: string; nomeUf?: string }[] }>('v1/dominio/ufs', {
  read({ items = [] }) {
    // A row needs both values to become an option: `{ siglaUf: 'EX' }` would have no label, and `{
    // nomeUf: 'Exterior' }` no id to ask for cities with.
    const states = items.filter(({ siglaUf, nomeUf }) => siglaUf && nomeUf);
    return optionsOf(states, 'siglaUf', 'nomeUf');
  },
});
export const listCities = opening.post<{ siglaUf: string }, Option[], { items?: Listed<'cdMun', 'nmMun'> }>(
  'v1/dominio/municipios',
  { read: ({ items }) => optionsOf(items, 'cdMun', 'nmMun') },
);
export const listGenders = opening.post<void, Option[], { listaSexos?: Listed<'codigoSexo', 'nomeSexo'> }>('v1/dominio/sexos', {
  read: ({ listaSexos }) => optionsOf(listaSexos, 'codigoSexo', 'nomeSexo'),
});

/** For lists that always have entries, so an empty one means that the service has failed. */
function counted(count: number, options: Option[]) {
  // Looks at the count that the service reports, not at the number of options. Throwing here makes
  // an answer that arrived normally fail like a failed call, so that the customer can try again
  // instead of facing an empty list.
  if (count === 0) throw new KovError('Falha ao tentar recuperar opções');
  return options;
}

export const listSchooling = opening.post<
  void,
  Option[],
  { quantidadeRegistro: number; listaEscolaridade?: Listed<'codigoEscolaridade', 'nomeEscolaridade'> }
>('v1/dominio/escolaridades', {
  read: (answer) =>
    counted(answer.quantidadeRegistro, optionsOf(answer.listaEscolaridade, 'codigoEscolaridade', 'nomeEscolaridade')),
});
export const listMaritalStatus = opening.post<
  void,
  Option[],
  { quantidadeEstadoCivil: number; listaEstadoCivil?: Listed<'codigoEstadoCivil', 'textoEstadoCivil'> }
>('v1/dominio/estados-civis', {
  read: (answer) =>
    counted(answer.quantidadeEstadoCivil, optionsOf(answer.listaEstadoCivil, 'codigoEstadoCivil', 'textoEstadoCivil')),
});
export const listCourses = opening.post<void, Option[], { listaCurso?: Listed<'codigoCurso', 'textoDescricaoCurso'> }>(
  'v1/dominio/cursos',
  { read: ({ listaCurso }) => optionsOf(listaCurso, 'codigoCurso', 'textoDescricaoCurso') },
);
/**
 * Both lists come in one answer. Neither goes through `counted`, because having no regimes is a
 * valid answer for a task: the regime is then not asked for. The name of a marital status is in
 * `nomeEstadoCivil` here, but in `textoEstadoCivil` in the general list.
 */
export const findAdditionalDomain = opening.post<
  { numeroTarefaSolicitacao: number },
  { maritalStatus: Option[]; regimes: Option[] },
  {
    listaEstadoCivil: Listed<'codigoEstadoCivil', 'nomeEstadoCivil'>;
    listaRegimeBem: Listed<'codigoRegimeBem', 'nomeRegimeBem'>;
  }
>('v1/dominio/dados-adicionais', {
  read: ({ listaEstadoCivil, listaRegimeBem }) => ({
    maritalStatus: optionsOf(listaEstadoCivil, 'codigoEstadoCivil', 'nomeEstadoCivil'),
    regimes: optionsOf(listaRegimeBem, 'codigoRegimeBem', 'nomeRegimeBem'),
  }),
});

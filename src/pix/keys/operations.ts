import { KovError } from '@/core/errors';
import { gateway, hasContent, mayFindNothing, withoutMci } from '@/core/request';
import { pgr } from '../shared/gateway';
import { APPLICATION_CONTEXT, type Flux } from './constants';
import type { KeyKind } from './kinds';
import { STATUS_NAME } from './states';

/** A key as stored in the directory. */
export interface KeyRecord {
  /** A CPF or CNPJ without punctuation, a phone number with country code, an e-mail address or a random key. */
  codigoIdentificadorUnicoContaBancoCentralBrasil?: string;
  /** Name that is displayed instead of the key. */
  nomeEnderecoVirtualPagamento?: string;
  codigoProprietarioConta?: number;
  codigoSequencialContaTransacaoNegocio?: number;
  codigoEstadoAtualContaTransacaoNegocio?: number;
  codigoTipoEstadoContaTransacaoNegocio?: number;
  codigoAgenciaVinculado?: number;
  numeroContaCorrenteVinculado?: number;
  codigoTipoContaTransacaoNegocio?: number;
  /** 0 is the current account. */
  numeroVariacaoPoupanca?: number;
  nomeCliente?: string;
  codigoTipoOrigemCadastro?: number;
  indicadorExibirNomeFantasia?: 'S' | 'N';
  /** The other institution in a claim, and the deadline for an answer. */
  nomeInstituicaoParticipanteTransferencia?: string;
  timestampLimiteReivindicacao?: string;
}

export interface KeyPage {
  quantidadeRegistro?: number;
  /** "S" if there is another page. */
  indicadorContinuarPesquisa?: 'S' | 'N';
  listaContaTransacaoNegocio?: KeyRecord[];
  /** The customer's CPF or CNPJ. */
  numeroContribuinteSecretariaReceitaFederal?: number;
}

const dict = gateway('sed-dict');

/** Returns keys in every state, including deleted ones. Pages start at 1. */
export const listClientKeys = dict.post<{ numeroChamado: number }, KeyPage>(
  'v2/dict/listarChavesContaTransacaoNegocioSistemaPagamentoInstantaneoCliente',
  mayFindNothing,
);

export type ActiveKey = Required<
  Pick<KeyRecord, 'codigoIdentificadorUnicoContaBancoCentralBrasil' | 'codigoTipoContaTransacaoNegocio'>
> &
  Pick<KeyRecord, 'nomeEnderecoVirtualPagamento'>;
/** Returns only the keys with which the customer can be paid. */
export const listActiveKeys = dict.post<void, ActiveKey[], { listaContaTransacaoNegocio?: ActiveKey[] }>(
  'v1/dict/listarChavesAtivas',
  { read: ({ listaContaTransacaoNegocio = [] }) => listaContaTransacaoNegocio },
);

/** Identifies a key in requests. */
export type KeyAddress = Pick<KeyRecord, 'codigoProprietarioConta' | 'codigoSequencialContaTransacaoNegocio'>;

export const addressOf = ({ codigoProprietarioConta, codigoSequencialContaTransacaoNegocio }: KeyRecord): KeyAddress => ({
  codigoProprietarioConta,
  codigoSequencialContaTransacaoNegocio,
});

/** In this answer the account has other names, and the key's number is missing. */
export interface KeyDetailAnswer extends KeyRecord {
  codigoAgenciaVinculadoTransacaoNegocio?: number;
  numeroContaCorrenteKovara?: number;
}
export const consultKeyBySequenceAndOwner = dict.post<KeyAddress, KeyDetailAnswer>(
  'v4/dict/consultarChaveContaTransacaoNegocioPorProprietarioSequencial',
  { empty: 'Não encontramos esta chave.' },
);

export interface HistoryEntry {
  codigoTipoEstadoContaTransacaoNegocio: number;
  timestampEstadoContaTransacaoNegocio?: string;
}
export interface KeyHistory {
  /** Oldest first. */
  listaEstadoContaTransacaoNegocio?: HistoryEntry[];
}
export const listarEstadosChavesContaTransacaoNegocio = dict.post<KeyAddress, KeyHistory>(
  'v1/dict/listarEstadosChavesContaTransacaoNegocio',
);

// Registering a key

/** Account and name for a key. */
export type KeyTarget = Required<
  Pick<
    KeyRecord,
    'codigoTipoContaTransacaoNegocio' | 'numeroVariacaoPoupanca' | 'indicadorExibirNomeFantasia' | 'codigoTipoOrigemCadastro'
  >
>;

export interface Inclusion extends KeyTarget {
  siglaSistemaResponsavelInclusao: string;
  codigoTipoInclusao: Flux;
  /** Empty for random keys, which the directory generates. */
  codigoIdentificadorUnicoContaBancoCentralBrasil: string;
  tipoChave: KeyKind;
  nomeEnderecoVirtualPagamento?: string;
  codigoPaisVinculado?: number;
  numeroDiscagemDireta?: number;
  numeroTelefoneVinculado?: number;
}

interface Included {
  /** The generated random key. */
  textoEnderecoVirtualPagamento?: string;
}
/** Returns undefined if the directory hasn't accepted the key. */
export const includeKey = dict.post<Inclusion, Included | undefined, Included>(
  'v3/dict/incluirChaveContaTransacaoNegocioSistemaPagamentoInstantaneo',
  { ...mayFindNothing, read: (answer) => (hasContent(answer) ? answer : undefined) },
);

/** The text of the terms. */
export const gerarTermoCompromisso = dict.post<{ siglaSistemaResponsavelInclusao: string }, string, { textoFormulario: string }>(
  'v1/dict/gerarFormulario',
  { empty: 'Não foi possível carregar o termo.', read: ({ textoFormulario }) => textoFormulario },
);

const signed = { signed: true, ...withoutMci };

export interface Signatures {
  siglaSistemaResponsavelAlteracao: string;
  quantidadeRegistro: number;
  listaContaTransacaoNegocio: Pick<KeyRequest, 'codigoIdentificadorUnicoContaBancoCentralBrasil'>[];
}
export type SignedKey = Pick<KeyRecord, 'codigoTipoEstadoContaTransacaoNegocio'> & { textoMensagemRetorno?: string };

export const assinarTermoInclusaoChaveContaTransacaoNegocioComAutenticacaoEmLote = dict.post<
  Signatures,
  { listaContaTransacaoNegocio?: SignedKey[] }
>('v1/dict/assinarTermoInclusaoChaveContaTransacaoNegocioComAutenticacaoEmLote', {
  ...signed,
  /** The directory sends refusals as normal answers: a message in state 0. Only a state above 0 proves that the key was signed. */
  check({ listaContaTransacaoNegocio: [signedKey] = [] }: { listaContaTransacaoNegocio?: SignedKey[] }) {
    const { codigoTipoEstadoContaTransacaoNegocio: state = 0, textoMensagemRetorno: message } = signedKey ?? {};
    if (message && !(state > STATUS_NAME.UNKNOWN)) throw new KovError(message, { nothingDone: true });
  },
});

// Actions on a key

/** Part of every request about a key. */
export interface KeyRequest {
  siglaSistemaResponsavelAlteracao: string;
  codigoIdentificadorUnicoContaBancoCentralBrasil: string;
}

export const requestFor = ({ codigoIdentificadorUnicoContaBancoCentralBrasil = '' }: KeyRecord): KeyRequest => ({
  siglaSistemaResponsavelAlteracao: APPLICATION_CONTEXT.APPLICATION_INITIAL,
  codigoIdentificadorUnicoContaBancoCentralBrasil,
});

/** An empty answer means success. */
const action = <Q = KeyRequest>(path: string, row = {}) => dict.post<Q, object>(path, { mayBeEmpty: true, ...row });

/** Includes the code that was sent to the phone or e-mail address. */
export type Possession = KeyRequest & { codigoConfirmacaoPosseChave: string };

export const gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio = action(
  'v1/dict/gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio',
);
export const confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo = action<Possession>(
  'v1/dict/confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo',
);

export type KeyChange = KeyRequest & Partial<KeyTarget> & { codigoTipoSolicitacao: 1 };
export const changeAccountKeyWithAuthentication = action<KeyChange>(
  'v3/dict/alterarChaveContaTransacaoNegocioComAutenticador',
  signed,
);
export const excludeKeyWithAuthentication = action('v1/dict/desvincularChaveContaTransacaoNegocioComAutenticador', signed);

// Claims: the claimant wants a key that the donor has

export const checkParticipationInstitute = dict.post<KeyAddress, { nomeInstituicaoParticipantePosse?: string }>(
  'v1/dict/consultarParticipantePosseChaveContaTransacaoNegocio',
);
export const incluirReivindicacaoChave = action('v1/dict/incluirReivindicacaoChaveContaTransacaoNegocio');
export const cancelarReivindicacaoChaveReivindicador = action(
  'v1/dict/cancelarReivindicacaoChaveContaTransacaoNegocioPeloReivindicador',
);
export const receberReivindicacaoChave = action(
  'v1/dict/receberReivindicacaoChaveContaTransacaoNegocioSistemaPagamentoInstantaneo',
);
export const validarPosseConclusaoReivindicacaoChaveContaTransacaoNegocio = action<Possession>(
  'v1/dict/validarPosseConclusaoReivindicacaoChaveContaTransacaoNegocio',
);

export const confirmPossessionClaim = action(
  'v1/dict/confirmarReivindicacaoChaveContaTransacaoNegocioPeloDoadorComAutenticador',
  signed,
);
export const validarPosseChaveReivindicacaoDoador = action<Possession>(
  'v1/dict/validarPosseChaveContaTransacaoNegocioCancelamentoReivindicacao',
);
export const cancelClaimWithPassword = action(
  'v1/dict/cancelarReivindicacaoChaveContaTransacaoNegocioPeloDoadorComAutenticador',
  signed,
);

// The customer's data at the bank

export interface RegisteredName {
  nomeCliente: string;
  nomeFantasiaCliente?: string;
  /** Code of the register that contains the name. */
  codigoTipoOrigemCadastroLista: number;
}
export interface RegisteredNames {
  listaNomeCliente?: RegisteredName[];
  indicadorCadastroComDiferenca: 'S' | 'N';
}
/** For new keys the input is empty. */
export const requestNamesOfClient = dict.post<KeyAddress, RegisteredNames>('v1/dict/listarNomesCliente');

export const getSavingAccounts = dict.post<void, { listaVariacoes?: number[] }>(
  'v1/cliente/listarVariacoesPoupanca',
  mayFindNothing,
);
/** "+5561999990000" */
export const phoneListRequest = dict.post<void, { telefones?: string[] }>('v1/cliente/listarTelefones');
export const phoneListPJRequest = dict.post<
  void,
  { listaTelefones?: { numeroDiscagemDiretaDistancia: number; numeroTelefone: number }[] }
>('v1/cliente/listarTelefonesEmpresa');
export const emailListRequest = dict.post<{ pjLogado: boolean }, { emails?: string[] }>('v1/cliente/listarEmails');

/** A key in the format of the payment system. */
export interface OwnKey {
  /** The key itself. */
  identificadorBacen: string;
}

export const getUserKeys = pgr.post<{ pjLogado: boolean }, OwnKey[], { listaDict?: OwnKey[] }>('v1/bacen/listaDictCliente', {
  read: ({ listaDict = [] }) => listaDict,
});

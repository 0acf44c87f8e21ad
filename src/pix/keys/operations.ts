import { gateway } from '@/core/request';
import { pgr } from '../shared/gateway';

/** A key as the directory writes it. */
export interface KeyRecord {
  /** Digits of a CPF or CNPJ, a phone with its country code, an e-mail address, or a random key. */
  codigoIdentificadorUnicoContaBancoCentralBrasil?: string;
  /** Shown in place of the key. */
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
  /** The other side of a claim, and until when it may be answered. */
  nomeInstituicaoParticipanteTransferencia?: string;
  timestampLimiteReivindicacao?: string;
}

export interface KeyPage {
  quantidadeRegistro?: number;
  /** "S": another page follows. */
  indicadorContinuarPesquisa?: 'S' | 'N';
  listaContaTransacaoNegocio?: KeyRecord[];
  /** The customer's CPF or CNPJ. */
  numeroContribuinteSecretariaReceitaFederal?: number;
}

const dict = gateway('sed-dict');

/** Keys in every state, also deleted ones. Pages are counted from 1. */
export const listClientKeys = dict.post<{ numeroChamado: number }, KeyPage | null>(
  'v2/dict/listarChavesContaTransacaoNegocioSistemaPagamentoInstantaneoCliente',
);

/** A key that can be paid, as the payment system knows it. */
export interface OwnKey {
  /** The key itself. */
  identificadorBacen: string;
}

export const getUserKeys = pgr.post<{ pjLogado: boolean }, OwnKey[], { listaDict?: OwnKey[] } | null>(
  'v1/bacen/listaDictCliente',
  {
    read: (answer) => answer?.listaDict ?? [],
  },
);

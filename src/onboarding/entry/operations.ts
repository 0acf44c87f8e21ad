import { withCaptcha } from '../core/captcha';
import type { RequestAnswer } from '../core/client';
import { cardRequest, opening } from '../core/operations';

type Yes = 'S' | 'N';
export const NO_ANSWER = 'Não foi possível comunicar com o servidor. Tente novamente mais tarde.';

/** Whether customers with this CPF open their account here or on the older native screens. */
export const consultPilot = opening.post<
  { idDispositivo: string; apelido: string; numeroCpfPessoa: string; codigoTipoSolicitacaoContaKovara: number },
  { indicadorPiloto?: Yes }
>('v1/piloto/consultar', { ...withCaptcha, empty: NO_ANSWER });

/** If `indicadorRetorno` is set, the other fields describe a request that can be continued. */
export interface CpfCheck extends Partial<RequestAnswer> {
  indicadorRetorno: Yes;
  indicadorCorrentista?: Yes;
}

export const checkCpf = opening.post<
  {
    numeroProtocoloSolicitacaoConta: 0;
    numeroCpfPessoa: string;
    codigoProdutoOferta: number;
    codigoVersaoFluxo: 1;
    codigoOrigemAcionamento: 1;
  },
  CpfCheck
>('v8/cpf/verificar', { ...withCaptcha, empty: NO_ANSWER });

interface OlderCheck {
  codigoCliente: number;
  codigoAgencia: number;
  numeroConta: number;
  quantidadeTarefaProtocolo: number;
  listaTarefaProtocolo?: object[];
}

export const checkCpfOlder = opening.post<{ numeroCpf: string }, OlderCheck>('v1/simplara/cpf/verificar', {
  ...withCaptcha,
  empty: NO_ANSWER,
});

export interface CardRequest {
  cpf: string;
  idFinalizacaoAcolhimento: 'F';
  interesse: string;
  idDispositivo?: string;
}

export const consultCpf = cardRequest.post<
  CardRequest,
  { consultaCartaoCorrentista: { nomeCartao: string; indicadorCorrentista: Yes } }
>('v1/cpf/consultar');

export const findRegistration = opening.post<{ numeroCpfPessoa?: string }, { indicadorCadastro: Yes }>('v1/cpf/cadastro', {
  empty: NO_ANSWER,
});

/** Can safely be sent twice, because there is only one request per CPF and product. */
export const startRequest = opening.post<
  {
    numeroCpfPessoa?: string;
    nomeCliente?: string;
    codigoProdutoOferta?: number;
    indicadorEstudante: Yes;
    numeroCpfResponsavel?: string;
  },
  RequestAnswer
>('v1/protocolo/iniciar', { ...withCaptcha, empty: NO_ANSWER });

export interface StoredAccount {
  numeroCpfPessoa: number;
  codigoDependencia: number;
  numeroContaCorrenteVinculado: number;
}

export const checkExistentAccount = opening.post<{
  numeroProtocoloSolicitacao: number;
  quantidadeOcorrenciaConta: number;
  listaConta: StoredAccount[];
}>('v1/conta/existentes', { changes: 'draft' });

type ClientInfo = { cpfCgc: string };
export const findClientInfo = opening.post<{ codigoCliente: number }, ClientInfo>('v2/cliente/documento', { empty: NO_ANSWER });
export const findClientInfoOlder = opening.post<{ codigoCliente: number }, ClientInfo>('v1/cliente/documento', {
  empty: NO_ANSWER,
});

export interface Offer {
  codigoProdutoOferta: number;
  nomeProdutoOferta: string;
  textoProdutoOferta: string;
  iconeProdutoOferta?: string;
}

/** An entry in the list of problems says why an offer can't be chosen. */
export const listOffers = opening.post<
  { numeroProtocoloSolicitacaoConta?: number },
  { listaProdutoOferta?: Offer[]; listaOcorrenciaProduto?: { codigoProdutoOferta: number; textoOcorrencia: string }[] }
>('v1/produto/ofertas', { empty: NO_ANSWER });

export const chooseProduct = opening.post<{
  numeroProtocoloSolicitacaoConta?: number;
  codigoCliente?: number;
  listaProduto: { codigoAcaoItem: 'I'; codigoItem: number; nomeItem: string }[];
}>('v1/produto/escolher', { changes: 'draft' });

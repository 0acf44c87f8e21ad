import { gateway } from '@/core/request';
import { withCaptcha } from './captcha';
import { KovClientManager } from './client';
import { ParameterConstants } from './codes';

/** The services for opening accounts. They don't need a login, since each request contains its protocol number. */
export const opening = gateway('abertura-conta');

/** The service for people who want a card without an account. It has its own list of addresses. */
export const cardRequest = gateway('cartao-nao-correntista');

/** Identifies the customer in requests. Which members are sent depends on the type of request (`variant.ts`). */
export interface Identity {
  codigoCliente?: number;
  codigoEmpresa?: number;
  numeroProtocoloSolicitacao?: number;
  codigoTarefa?: number;
  numeroProtocoloSolicitacaoConta?: number;
  indicadorTitularidade?: number | string;
}

// The services name a request and its task in two ways.
export type OfTask = { numeroProtocoloSolicitacao?: number; codigoTarefa: number };
export type OfAccountTask = { numeroProtocoloSolicitacaoConta?: number; numeroTarefaConta: number };

export interface TaskEntry {
  codigoTarefa: number;
  codigoEstadoTarefa: number;
  nomeTarefa?: string;
  /** The type of document that the task asks for. */
  codigoTipoDocumento?: number;
  /** The person concerned, if it isn't the applicant. */
  codigoClienteTarefa?: number;
  numeroCpfCnpjTarefa?: string;
  nomeClienteTarefa?: string;
}

export const listTasks = opening.post<
  { numeroProtocoloSolicitacaoConta?: number; codigoCliente?: number },
  TaskEntry[],
  { listaConta?: TaskEntry[] }
>('v1/tarefa/listar', {
  read: ({ listaConta = [] }) => listaConta,
});

/** Some types of request name the task and the customer in one way, some in the other. */
export interface DoneTask {
  numeroProtocoloSolicitacaoConta?: number;
  codigoTarefa?: number;
  codigoCliente?: number;
  codigoTarefaSolicitacaoConta?: number;
  codigoClienteSolicitacaoConta?: number;
}
/** Can safely be sent twice. */
export const finishTask = opening.post<DoneTask>('v1/tarefa/concluir', { changes: 'draft' });

export interface TaskField {
  codigoCampo: number;
  nomeCampo?: string;
}

export const listFields = opening.post<OfAccountTask, { listaCampoTarefa?: TaskField[] }>('v1/tarefa/campos');

export const cancelProtocol = opening.post<{
  codigoTipoSolicitacao: number;
  codigoCliente?: number;
  numeroProtocoloSolicitacao?: number;
}>('v1/protocolo/cancelar', { changes: true });

export const cancelSolicitation = opening.post<{
  codigoTipoSolicitacao?: number;
  numeroProtocoloSolicitacaoConta?: number;
  codigoClientePessoaJuridica: number;
}>('v1/solicitacao/cancelar', { changes: true });

export const addFeature = opening.post<{
  numeroProtocoloSolicitacaoConta?: number;
  codigoCliente?: number;
  codigoCaracteristica: number;
  numeroVersaoCaracteristica: number;
}>('v1/caracteristica/incluir', { changes: 'draft' });

/** Records a property on the request, for example that the customer wants a digital card. */
export function includeFeature(codigoCaracteristica: number) {
  const { protocol, mci } = KovClientManager.getClient();
  return addFeature({
    numeroProtocoloSolicitacaoConta: protocol,
    codigoCliente: codigoCaracteristica === ParameterConstants.FEATURE_CODE_TO_CONFIRM_DATA ? undefined : mci,
    codigoCaracteristica,
    numeroVersaoCaracteristica: ParameterConstants.NUMBER_FEATURE_VERSION,
  });
}

export const findClientName = opening.post<
  { mci?: number },
  string,
  { listaSaida?: { nomeClientePessoaFisicaSaida?: string }[] }
>('v1/cliente/nome', {
  ...withCaptcha,
  read: ({ listaSaida }) => listaSaida?.[0]?.nomeClientePessoaFisicaSaida ?? '',
});

export interface RequestAccount {
  numeroConta: number;
  codigoDigitoVerificadorConta?: string;
  codigoDigitoVerificadorUnidadeOrganizacional?: string;
}

interface RequestAccounts {
  listaConta?: (RequestAccount & {
    codigoUnidadeOrganizacional?: number;
    /** The branch, only for young customers' accounts. */
    codigoDependencia?: number;
  })[];
}

export const listRequestAccounts = opening.post<OfTask & { codigoCliente?: number }, RequestAccounts>(
  'v1/conta/listar-do-pedido',
  withCaptcha,
);

export const listYouthAccounts = opening.post<OfTask, RequestAccounts>('v1/kovcash/conta/listar');

/** The account that a company's request opens. Its numbers may lack their leading zeros. */
interface AccountAnswer {
  codigoAgencia: string;
  numeroConta: string;
  dataNascimento?: string;
}

export const listAccount = opening.post<
  { numeroProtocoloSolicitacaoConta?: number; codigoCliente?: number; codigoClienteRepresentante?: number },
  AccountAnswer
>('v1/conta/listar', { empty: 'Não foi possível obter os dados da sua conta.' });

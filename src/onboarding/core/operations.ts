import { gateway, type OperationRow } from '@/core/request';
import { KovClientManager } from './client';
import { ParameterConstants } from './codes';

/** The services of account opening. None needs a login: a body names its request by the protocol. */
export const opening = gateway('abertura-conta');

export interface TaskEntry {
  codigoTarefa: number;
  codigoEstadoTarefa: number;
  nomeTarefa?: string;
  /** Of the document that it asks for. */
  codigoTipoDocumento?: number;
  /** Whom it concerns, where that isn't the applicant. */
  codigoClienteTarefa?: number;
  numeroCpfCnpjTarefa?: string;
  nomeClienteTarefa?: string;
}

export const listTasks = opening.post<
  { numeroProtocoloSolicitacaoConta?: number; codigoCliente?: number },
  TaskEntry[],
  { listaConta?: TaskEntry[] }
>('v1/tarefa/listar', { read: ({ listaConta = [] }) => listaConta });

/** Harmless twice. Its body is the variant's. */
export const finishTask = opening.post<object>('v1/tarefa/concluir');

export interface TaskField {
  codigoCampo: number;
  nomeCampo?: string;
}

export const listFields = opening.post<
  { numeroProtocoloSolicitacaoConta?: number; numeroTarefaConta: number },
  { listaCampoTarefa?: TaskField[] }
>('v1/tarefa/campos');

export const cancelProtocol = opening.post<{
  codigoTipoSolicitacao: number;
  codigoCliente?: number;
  numeroProtocoloSolicitacao?: number;
}>('v1/protocolo/cancelar', { changes: true });

export const cancelSolicitation = opening.post<{
  codigoTipoSolicitacao: number;
  numeroProtocoloSolicitacaoConta?: number;
  codigoClientePessoaJuridica?: number;
}>('v1/solicitacao/cancelar', { changes: true });

export const addFeature = opening.post<{
  numeroProtocoloSolicitacaoConta?: number;
  codigoCliente?: number;
  codigoCaracteristica: number;
  numeroVersaoCaracteristica: number;
}>('v1/caracteristica/incluir');

/** Notes a characteristic on the request, such as the wish for a digital card. */
export function includeFeature(codigoCaracteristica: number) {
  const { protocol, mci } = KovClientManager.getClient();
  return addFeature({
    numeroProtocoloSolicitacaoConta: protocol,
    codigoCliente: codigoCaracteristica === ParameterConstants.FEATURE_CODE_TO_CONFIRM_DATA ? undefined : mci,
    codigoCaracteristica,
    numeroVersaoCaracteristica: ParameterConstants.NUMBER_FEATURE_VERSION,
  });
}

/** Where a bundle begins with it, it is declared with the captcha. */
export const clientNameOperation = (row?: OperationRow) =>
  opening.post<{ mci?: number }, string, { listaSaida?: { nomeClientePessoaFisicaSaida?: string }[] }>('v1/cliente/nome', {
    ...row,
    read: ({ listaSaida }) => listaSaida?.[0]?.nomeClientePessoaFisicaSaida ?? '',
  });
export const findClientName = clientNameOperation();

/** The account that the request opens. Its numbers may come with or without their leading zeros. */
interface AccountAnswer {
  codigoAgencia: string | number;
  digitoVerificadorAgencia?: string;
  numeroConta: string | number;
  digitoVerificadorConta?: string;
  dataNascimento?: string;
}

export const listAccount = opening.post<
  | { numeroProtocoloSolicitacao?: number; codigoCliente?: number; codigoTarefa: number }
  | { numeroProtocoloSolicitacaoConta?: number; codigoCliente?: number; codigoClienteRepresentante?: number },
  AccountAnswer
>('v1/conta/listar', { empty: 'Não foi possível obter os dados da sua conta.' });

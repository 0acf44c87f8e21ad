/*
 * Defines the calls to the insurer's policy system that load a service, list vehicle brands and
 * send the request. The `read` functions reject unusable responses with a KovError, so callers get
 * either complete data or an error.
 */
import { KovError, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { policySystem } from '../kit/systems';
import { isAskedHere, isUnlimited } from './models';
import { type AttendanceType, FORA_PERIODO_PERMITIDO, type ServiceDetails } from './records';

interface ServiceKey {
  proposalId: number;
  serviceId: number;
  /** Which of the insurer's systems has the policy. Only set by other areas. */
  source?: string;
}

export const getServiceDetailsData = policySystem.get<ServiceKey, ServiceDetails>(
  'v5/assistencia/proposta/{proposalId}/servico/{serviceId}',
  {
    read(details) {
      if (details.errorCode) throw new KovError(details.errorCode);
      // A balance is required only where uses are limited. Model 000004 fails without one, while
      // 000004_ILIMITADO and services requested by phone or elsewhere pass.
      if (isAskedHere(details) && !isUnlimited(details) && !details.saldoAssistenciaOutput)
        throw new KovError('Não foi possível obter a quantidade utilizada');
      return details;
    },
  },
);

export const getVehicleModels = policySystem.get<{ tipoVeiculo: string }, string[], { marcas?: string[] }>(
  'v2/assistencia/modelos-veiculos',
  { read: ({ marcas = [] }) => marcas },
);

export interface Activation {
  propostaId: number;
  apoliceId: number;
  numeroContrato: string;
  codObjetoSegurado: string;
  servicoId: number;
  nome: string;
  cpfCnpj: string;
  endereco: string;
  razao: string;
  respostas: object[];
  contato: object;
  tipoAtendimento: AttendanceType;
  data?: string;
  periodo?: object;
}

interface Activated {
  protocolo: string;
  solicitacaoId?: number;
}

export const confirmAssistanceActivation = policySystem.post<Activation, Activated, Partial<Activated> & { codigo?: string }>(
  'v5/assistencia/acionamento/confirmar-acionamento',
  {
    changes: true,
    empty: 'A seguradora não respondeu ao pedido.',
    read(activated) {
      // Has to come before the protocol check. A refused time has no protocol either, and would
      // otherwise be reported as an unknown outcome although nothing was requested.
      if (activated.codigo === FORA_PERIODO_PERMITIDO)
        throw new KovError('Ninguém pode atender nesse horário. Volte e escolha outro.', { nothingDone: true });
      if (!activated.protocolo) throw new KovError(UNKNOWN_OUTCOME_MESSAGE);
      return activated as Activated;
    },
  },
);

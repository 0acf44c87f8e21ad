import type { PilotInput } from '@/core/records';
import { listIn, service } from '@/core/request';

// Data about pilots, versions and switches, which the login loads.

export const findPilots = service('ServicoPiloto').post<
  {
    dependenciaOrigem?: string;
    numeroContratoOrigem?: string;
    titularidade?: number;
    indicadorNaoCorrentista?: boolean;
    chavePJ?: string;
  },
  PilotInput[],
  Record<string, PilotInput[]>
>('aplicativosEmPiloto', { read: listIn });

export const findVersionedServices = service('ServicoVersionamento').post<
  void,
  { servicoVersionamento?: { path: string; hash: string }[] }
>('servicosVersionadosV2', { list: 'servicoVersionamento' });

/** The switches and values with which the server controls features. */
export const findParameters = service('ServicoParametros').post<void, { parametros?: Record<string, unknown> }>('consultar');

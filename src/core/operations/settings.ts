import type { PilotInput } from '@/core/records';
import { service } from '@/core/request';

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
  { pilotAppsList?: PilotInput[] }
>('aplicativosEmPiloto', { read: ({ pilotAppsList = [] }) => pilotAppsList });

export const findVersionedServices = service('ServicoVersionamento').post<
  void,
  { servicoVersionamento?: { path: string; hash: string }[] }
>('servicosVersionadosV2');

/** The switches and values with which the server controls features, such as "SAFE_MODE". */
export const findParameters = service('ServicoParametros').post<void, { parametros?: Record<string, unknown> }>('consultar');

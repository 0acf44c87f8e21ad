import type { PilotInput } from '@/core/records';
import { service } from '@/core/request';

// What the core keeps about the bank's pilots, versions and switches. The login asks for them.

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
>('aplicativosEmPiloto', { read: ({ pilotAppsList }) => pilotAppsList ?? [] });

export const findVersionedServices = service('ServicoVersionamento').post<
  void,
  { servicoVersionamento: { path: string; hash: string }[] }
>('servicosVersionadosV2');

/** By what the server switches features on and off. */
export const findParameters = service('ServicoParametros').post<void, { parametros: Record<string, unknown> }>('consultar');

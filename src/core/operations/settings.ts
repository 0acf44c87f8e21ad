import type { PilotInput } from '@/core/records';
import { listIn, recordIn, service } from '@/core/request';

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

type Parameters = Record<string, unknown>;
/** For example "SAFE_MODE". */
const hasSwitches = (record: Parameters) => Object.keys(record).some((name) => /^[A-Z\d]+(_[A-Z\d]+)+$/.test(name));

/** The switches and values with which the server controls features. The bank may call their record something else. */
export const findParameters = service('ServicoParametros').post<
  void,
  { parametros?: Parameters },
  Record<string, Parameters | undefined>
>('consultar', { read: (answer) => ({ parametros: answer.parametros ?? recordIn(answer, hasSwitches) }) });

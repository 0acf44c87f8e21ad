import { gateway } from '@/core/request';

export const consultarBeneficiosAtivo = gateway('rcp-clube').post<object>('rcp/consultar/Op4267117-v1');

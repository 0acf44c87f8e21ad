/*
 * Asks the gateway for the default colours of asset classes.
 */
import { gateway } from '@/core/request';

export const listarCoresPadrao = gateway('gpf').get<void, { listaCor?: { codigoClasse: number; codigoCor: string }[] }>(
  'v2/listar-cores-padrao-investimentos',
);

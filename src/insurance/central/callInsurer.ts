import { KovError } from '@/core/errors';
import { KovLinking } from '@/core/files';
import { run } from '@/journeys/task/run';
import { getCadenzoConfigurationParameter } from './operations';

/** Without a number, calls the insurer's service line. */
export const callInsurer = (number?: string) =>
  run(async () => {
    const line = number || (await getCadenzoConfigurationParameter({ group: 'ATENDIMENTO', name: 'TELEFONE' })).valorParametro;
    if (!line) throw new KovError('Não encontramos o telefone da seguradora. Ele também está na sua apólice.');
    await KovLinking.openURL(`tel://${line}`);
  });

import { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { KovLinking } from '@/core/files';
import { optional } from '@/core/query';
import { run } from '@/journeys/task/run';
import { getCadenzoConfigurationParameter } from './operations';

/** The insurer's current service line. If the insurer doesn't say, it's the one in the app's settings. */
async function findServiceLine(): Promise<string | undefined> {
  const current = await optional(getCadenzoConfigurationParameter({ group: 'ATENDIMENTO', name: 'TELEFONE' }));
  return current?.valorParametro || FeatureFlag.getFeatureValue('TERVIDA_TELEFONE');
}

/** Without a number, calls the insurer's service line. */
export const callInsurer = (number?: string) =>
  run(async () => {
    const line = number || (await findServiceLine());
    if (!line) throw new KovError('Não encontramos o telefone da seguradora. Ele também está na sua apólice.');
    await KovLinking.openURL(`tel://${line}`);
  });

import { KovBundleNavigation } from '@/core/bundles';
import { KovLinking } from '@/core/files';
import { ask } from '@/journeys/asking/ask';
import { alertError } from '@/journeys/task/run';
import { consentPage } from './webJourney';

/** If the customer shares the other bank's data, nothing needs to be typed. The consent is given on a web page. */
export async function shareInBrowser(): Promise<void> {
  const agrees = await ask({
    title: 'Simule com os dados do outro banco',
    text: 'Pelo Open Banking você compartilha os seus empréstimos com o Kov. A autorização continua no navegador.',
    yes: 'COMPARTILHAR',
    no: 'AGORA NÃO',
  });
  if (!agrees) return;
  await KovLinking.openURL(consentPage()).then(() => KovBundleNavigation.closeBundle(), alertError);
}

import { portalDomain } from '@/core/features';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { ask } from '@/journeys/asking/ask';

/** Opens a web page outside of the application, after asking the customer. */
export async function leaveApp(address: string, navigation: Navigation) {
  const leaves = await ask({
    title: 'Você está saindo do aplicativo Kov.',
    text: `Ao clicar no botão abaixo você será redirecionado para uma página no portal ${portalDomain()} ou um dos nossos parceiros.`,
    yes: 'IR PARA O SITE',
    no: 'Ficar aqui',
  });
  return leaves && open({ type: NavigationTypes.BROWSER, target: address }, navigation);
}

/** Opens the bank's branch finder. */
export const findKov = (navigation: Navigation) => leaveApp(`https://www.${portalDomain()}/encontreokov`, navigation);

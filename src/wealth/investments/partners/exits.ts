import { KovError } from '@/core/errors';
import { ContainerAppLauncher, KovRNPlatform } from '@/core/shell';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { report } from '../shared/events';
import { getToken } from './operations';

const HBK_IOS_URL_SCHEME = 'kovinvestimentos://';
const HBK_ANDROID_URL_SCHEME = 'kovinvestimentos';
const IOS_APP_GROUP = 'group.br.com.kovara';

const isIos = () => KovRNPlatform.getPlatform() === 'ios';

const notOpened = () => new KovError('Não foi possível abrir o app de investimentos. Tente de novo.');

/** Opens the bank's investments app with the customer logged in. If it isn't installed, the native side opens the app store. */
export async function openHBK(product = '', event?: Exit['event']): Promise<void> {
  await run(
    async () => {
      const { ssoToken: token } = await getToken();
      if (!token) throw notOpened();
      if (event) report(...event);
      const parameters = isIos() ? { product, token, group: IOS_APP_GROUP } : { TOKEN: token, PRODUCT: product };
      await ContainerAppLauncher.openContainerAppWithParameters('HOME_BROKER', parameters).catch(() => {
        throw notOpened();
      });
    },
    { title: 'Erro' },
  );
}

export interface Exit {
  /** Where the other app should open. */
  product: string;
  /** What the customer will find there, for the title of the sheet that offers the download. */
  insert: string;
  /** Action and label of the analytics event. */
  event?: [string, string];
}

/** Asks before leaving this app. If the other one isn't installed, offers to download it. */
export async function offerInvestmentsApp({ product, insert, event }: Exit): Promise<void> {
  const scheme = isIos() ? HBK_IOS_URL_SCHEME : HBK_ANDROID_URL_SCHEME;
  // If the native side can't tell, assume no. The app store's page can open the app too.
  const isInstalled = await ContainerAppLauncher.isAppInstalled(scheme).catch(() => false);
  const agrees = await ask({
    isNotDismissable: true,
    ...(isInstalled
      ? {
          icon: 'expand-4',
          title: 'Você vai sair do Kov',
          text: 'Vamos abrir o app Kov Investimentos, já com a sua conta.',
          yes: 'Avançar',
          no: 'Cancelar',
        }
      : {
          icon: 'business-graph-line-2',
          title: `Baixe o app Kov Investimentos para ver ${insert}`,
          text: 'Ele é gratuito, e você entra com a sua conta.',
          yes: 'Ir para a loja',
          no: 'Agora não',
        }),
  });
  if (agrees) await openHBK(product, event);
}

/** The shorter question used by the stock screens. */
export async function askToOpenInvestmentsApp(): Promise<void> {
  const agrees = await ask({
    icon: 'expand-4',
    title: 'Ir para o app de investimentos?',
    text: 'No app Kov Investimentos você acompanha e negocia suas ações.',
    yes: 'Sim',
    no: 'Não',
  });
  if (agrees) await openHBK();
}

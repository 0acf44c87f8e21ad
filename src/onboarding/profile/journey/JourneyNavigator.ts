import { hasScreen } from '@/core/bundles';
import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation, type Route, unchecked } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { withToken } from '../../guided/access';
import type { Failure } from '../../guided/ErrorPage';
import { CODIGO_PRODUTO, CODIGO_TIPO_CADASTRAMENTO } from './constants';
import { listPendencies } from './operations';
import { useJourney } from './state';

/** On these screens, the applicant can go back to correct the previous step. All others start a new stack. */
const STACKED = ['eperAddress', 'eperPhoneRelease', 'eperWhatsappCode', 'eperDocumentBack'];

const routes = () => useJourney.getState().routes;

/** Finds the applicant's position from the stack, so that going back needs no extra state. Returns -1 before the first step. */
function position(navigation: Navigation): number {
  const places = navigation.getState().routes.map(({ name }) => routes().lastIndexOf(name));
  return places.findLast((place) => place >= 0) ?? -1;
}

export const JourneyNavigator = {
  routesParser(urls: string[] = []): string[] {
    const names = urls.map((url) => url.slice(url.lastIndexOf('/') + 1));
    // Unknown steps can't be skipped, because the bank would refuse the request at the end.
    if (!names.every((name) => name.startsWith('eper') && hasScreen(name))) {
      throw new KovError('Atualize o aplicativo para continuar seu cadastro.');
    }
    return names;
  },
  addRoutes: (more: string[]) => useJourney.setState({ routes: [...routes(), ...more] }),
  eraseRouteList: () => useJourney.setState({ routes: [] }),

  /** After the last step, asks the server what is still pending. */
  async navigateToNextRoute(navigation: Navigation): Promise<void> {
    const next = position(navigation) + 1;
    if (next >= routes().length) {
      await getAndSetPendencies({ productCode: CODIGO_PRODUTO, registrationType: CODIGO_TIPO_CADASTRAMENTO });
    }
    // If nothing is pending any more, the analysis follows.
    const name = routes()[next] ?? 'eperProcessing';
    if (STACKED.includes(name)) unchecked(navigation).navigate(name);
    else JourneyNavigator.jumpToRoute(name, navigation);
  },

  /** Removes all other screens from the stack. */
  jumpToRoute: (name: string, navigation: Navigation, params?: object) =>
    KovNavigation.reset(0, [{ name, params } as Route], navigation),
};

export async function getAndSetPendencies(options: { productCode: number; registrationType: number }): Promise<true> {
  const body = { codigoProduto: options.productCode, codigoTipoCadastramento: options.registrationType };
  const { urls } = await listPendencies(withToken(body));
  JourneyNavigator.addRoutes(JourneyNavigator.routesParser(urls));
  return true;
}

export const showFailure = (navigation: Navigation, failure: Failure) => navigation.navigate('eperError', failure);

/**
 * Shows the loading indicator while it works. An error opens the error page on top of the step, so that its fields keep their
 * values.
 */
export const attempt = <T>(navigation: Navigation, work: () => Promise<T>) =>
  run(work, ({ message }) => showFailure(navigation, { title: 'Não foi possível concluir esta etapa.', message, retry: true }));

/** Sends the step's data, if there are any, and continues. */
export const completeStep = (navigation: Navigation, send?: () => Promise<unknown>) =>
  attempt(navigation, async () => {
    await send?.();
    await JourneyNavigator.navigateToNextRoute(navigation);
  });

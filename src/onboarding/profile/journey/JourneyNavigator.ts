import { hasScreen } from '@/core/bundles';
import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { withToken } from '../../guided/access';
import type { Failure } from '../../guided/ErrorPage';
import { CODIGO_PRODUTO, CODIGO_TIPO_CADASTRAMENTO } from './constants';
import { listPendencies } from './operations';
import { useJourney } from './state';

/** From these the applicant may go back to correct the step before. Every other one begins a new stack. */
const STACKED = ['eperAddress', 'eperPhoneRelease', 'eperWhatsappCode', 'eperDocumentBack'];

const routes = () => useJourney.getState().routes;

/** The stack tells where the applicant is, so that going back needs no bookkeeping. -1 before the first step. */
function position(navigation: Navigation): number {
  const places = navigation.getState().routes.map(({ name }) => routes().lastIndexOf(name));
  return places.findLast((place) => place >= 0) ?? -1;
}

export const JourneyNavigator = {
  routesParser(urls: string[] = []): string[] {
    const names = urls.map((url) => url.slice(url.lastIndexOf('/') + 1));
    // To pass over a step that this version lacks would only have the request refused at its end.
    if (!names.every((name) => name.startsWith('eper') && hasScreen(name))) {
      throw new KovError('Atualize o aplicativo para continuar seu cadastro.');
    }
    return names;
  },
  addRoutes: (more: string[]) => useJourney.setState({ routes: [...routes(), ...more] }),
  eraseRouteList: () => useJourney.setState({ routes: [] }),

  /** At the end of the list the server is asked what is still pending. */
  async navigateToNextRoute(navigation: Navigation): Promise<void> {
    const next = position(navigation) + 1;
    if (next >= routes().length) {
      await getAndSetPendencies({ productCode: CODIGO_PRODUTO, registrationType: CODIGO_TIPO_CADASTRAMENTO });
    }
    const name = routes()[next];
    if (!name) throw new KovError('Não encontramos a próxima etapa do seu cadastro.');
    if (STACKED.includes(name)) navigation.navigate(name);
    else JourneyNavigator.jumpToRoute(name, navigation);
  },

  /** Leaves that route alone on the stack. */
  jumpToRoute: (name: string, navigation: Navigation, params?: object) => KovNavigation.reset(0, [{ name, params }], navigation),
};

export async function getAndSetPendencies(options: { productCode: number; registrationType: number }): Promise<true> {
  const body = { codigoProduto: options.productCode, codigoTipoCadastramento: options.registrationType };
  const { urls } = await listPendencies(withToken(body));
  JourneyNavigator.addRoutes(JourneyNavigator.routesParser(urls));
  return true;
}

export const showFailure = (navigation: Navigation, failure: Failure) => navigation.navigate('eperError', failure);

/** Works under the loader. A failure opens the error page above the step, which keeps what was typed. */
export const attempt = <T>(navigation: Navigation, work: () => Promise<T>) =>
  run(work, ({ message }) => showFailure(navigation, { title: 'Não foi possível concluir esta etapa.', message, retry: true }));

/** Sends what the step has brought, if anything, and goes on. */
export const completeStep = (navigation: Navigation, send?: () => Promise<unknown>) =>
  attempt(navigation, async () => {
    await send?.();
    await JourneyNavigator.navigateToNextRoute(navigation);
  });

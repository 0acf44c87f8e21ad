import type { Configuration } from '@/templates/description/configuration';
import {
  fetchScreen,
  fetchServices,
  findRedirect,
  findResult,
  type ScreenRequest,
  sendOrder,
} from '@/templates/description/operations';
import { entryOf } from '@/templates/description/reading';
import { type Answer, answerAnyone, type Visit } from '../bank/requests/answer';
import { ANY } from '../bank/requests/needs';
import { refuse } from '../bank/requests/refuse';
import { type JourneyVisit, LEAVE, type SandboxJourney, screen } from './describe';
import { recharge } from './recharge';
import { shop } from './shop';
import { branchVisit, talkToUs } from './visit';

/** Titles for journeys that aren't described in the sandbox. */
const titles: Record<string, string> = {
  'solucoes-empresas': 'Soluções para empresas',
  'qst-hbtl-pix': 'Dúvidas sobre o Pix',
  'pix-autc-cntr': 'Pix Automático',
};

function notDescribed(serviceName: string) {
  const news = {
    icon: 'ui-maintenance',
    title: 'Este serviço não existe no banco de testes',
    description: 'As telas dele vêm dos servidores do Kovara. Aqui você pode conhecer outros, em Serviços, no menu.',
  };
  const footerParams = { mainButton: { title: 'Entendi', action: LEAVE } };
  return screen('IntroVIZ', entryOf(titles, serviceName) ?? '', news, { footerParams });
}

/** The journey that replaces a screen if a pilot says so. */
function standInFor(screenName: string) {
  const { partnerName, serviceName } =
    screenName === 'Phones' ? branchVisit : { partnerName: 'mobile-kov', serviceName: screenName };
  return { partnerName, serviceName };
}

const needs = {
  fields: { 'configParams.partnerName': ANY, 'configParams.serviceName': ANY, ostrelMaxSupportedSDK: ANY, systemLocale: ANY },
  headers: { 'Accept-Language': ANY },
} as const;

/** The template server, with the journeys of all areas and some that don't belong to any area. */
export function templateAnswers(ofAreas: () => Promise<SandboxJourney[]>): Answer[] {
  const loaded = { journeys: [] as SandboxJourney[] };
  async function prepare() {
    loaded.journeys = [...(await ofAreas()), recharge, shop, branchVisit, talkToUs];
  }

  function find({ body: { configParams }, session }: Visit<ScreenRequest>) {
    const journey = loaded.journeys.find(
      (each) => each.partnerName === configParams.partnerName && each.serviceName === configParams.serviceName,
    );
    if (journey && !journey.forAnyone && !session.customer) throw refuse(422, 'Entre na sua conta para usar este serviço.');
    return journey;
  }
  // Don't copy the visit: that would read `account` and `password`, which refuses customers who don't have them.
  const withParams = (visit: Visit<ScreenRequest>) =>
    Object.assign(visit, { params: visit.body.requestParams ?? {} }) as unknown as JourneyVisit;

  function describe(visit: Visit<ScreenRequest>) {
    const { configName, entryPoint, configParams } = visit.body;
    const journey = find(visit);
    if (!journey) return notDescribed(configParams.serviceName);
    const wanted = entryOf(journey.screens, configName ?? entryPoint);
    if (configName && !wanted) throw refuse(404, 'Esta tela não existe mais.');
    return (wanted ?? journey.start)(withParams(visit));
  }

  const results = new Map<string, Configuration>();
  function carryOut(visit: Visit<ScreenRequest & { orderId?: string }>) {
    const order = entryOf(find(visit)?.orders, visit.body.configName);
    if (!order) throw refuse(404, 'Este pedido não existe mais.');
    const result = order(withParams(visit));
    results.set(visit.body.orderId ?? '', result);
    return result;
  }

  return [
    answerAnyone(fetchScreen, describe, needs),
    answerAnyone(sendOrder, carryOut, needs),
    answerAnyone(findResult, ({ body }) => results.get(body.orderId) ?? {}),
    answerAnyone(fetchServices, () => ({
      services: loaded.journeys.flatMap(({ offer, partnerName, serviceName, forAnyone }) =>
        offer ? { ...offer, partnerName, serviceName, loginRequired: !forAnyone } : [],
      ),
    })),
    answerAnyone(findRedirect, ({ body }) => standInFor(body.redirectedScreen), {
      fields: { redirectedScreen: ANY, userVersion: ANY },
    }),
  ].map((each) => ({ ...each, prepare }));
}

/*
 * Defines the entries of the investments menu in three groups and what happens when each is
 * pressed. A handler receives the place it was pressed in and navigates from there, opens a
 * rendered screen or offers the other app. Several first wait for a check, of the investor profile
 * or of whether the customer may be advised or may simulate, and go no further if it fails. Some
 * also report an event before they leave.
 */
import { inPilot } from '@/core/features';
import { KovNavigation, KovRenderer, type Navigation, routeTo } from '@/core/navigation';
import { answerAtHand, knownAnswer, optional } from '@/core/query';
import { run } from '@/journeys/task/run';
import { FLOW_INVEST } from '../funds/catalogue/flows';
import { offerInvestmentsApp } from '../partners/exits';
import { isFund } from '../portfolio/holdings';
import { getBalances } from '../portfolio/operations';
import { hasInvestorProfile, loadProfile, validateProfile } from '../profile/gate';
import { FOR_ADVISORY, FOR_GOALS, mayBeAdvised, maySimulate } from '../registration/advice';
import { report } from '../shared/events';

export interface Place {
  navigation: Navigation;
  /** The area was opened by a link, so customers who give up a goal or a simulation leave it. */
  smartLink?: boolean;
}

/**
 * One line of the menu. The title doubles as the React key, and the subtitle has no full stop
 * because the row adds it.
 */
export interface InvestmentMenuItem {
  title: string;
  subTitle: string;
  /**
   * Coins are drawn if this is missing. External entries ignore it and get the exit icon.
   */
  icon?: string;
  /** Opens another app. */
  external?: boolean;
  /**
   * The rows discard whatever this returns, including a promise, so it has to show its own outcome
   * to the customer.
   */
  handler(place: Place): unknown;
}

const LABEL = 'InvestmentsMenu';

function openFunds({ navigation }: Place) {
  // Customers in the pilot leave before the event below, so it isn't reported for them here.
  if (inPilot('PILOTO_NOVO_FUNDOS')) return KovRenderer.render('tela/AplicacaoInvestimento/entrada');
  report('Iniciou o fluxo investir fundos de investimento', LABEL);
  // Nothing is awaited here, so the funds open at once, with whatever is already known about the
  // profile.
  const containsInvestorProfile = hasInvestorProfile(knownAnswer(loadProfile));
  navigation.navigate('InvestmentFunds', { flow: FLOW_INVEST, containsInvestorProfile, screenRequest: 'INVEST' });
}

/**
 * Builds the handler for one kind of product, which also becomes part of the path: 'CDB' opens
 * tela/AplicacaoCDB/entrada. The screen is only opened after validateProfile has given a truthy
 * result.
 */
const applyIn =
  (kind: 'LCI' | 'CDB' | 'LCA') =>
  async ({ navigation }: Place) =>
    (await validateProfile(navigation, { typeCall: 'REFUSAL' })) && KovRenderer.render(`tela/Aplicacao${kind}/entrada`);

/**
 * Chooses between the list of funds and the tutorial for a first fund. An empty list of balances
 * gives false and so leads to the tutorial, while missing balances give true.
 */
async function openKovCash({ navigation }: Place) {
  // Without the balances, customers may have funds. The screen for them also works then.
  const mayHaveFunds = await run(async () => (await optional(answerAtHand(getBalances)))?.some(isFund) ?? true);
  // Compared with false on purpose: if run gives undefined, there is no answer to act on and the
  // customer stays on the menu.
  if (mayHaveFunds) navigation.navigate('InvestmentFunds', { containsFunds: true, flowFromMenuRenderizado: true });
  else if (mayHaveFunds === false) navigation.navigate('KovCashOnboarding');
}

/**
 * After a link, the stack is reset to the goal screen alone, so going back doesn't lead to this
 * menu. Otherwise the screen is pushed on top and the menu stays underneath.
 */
async function createGoal(place: Place) {
  if (!(await mayBeAdvised(place.navigation, FOR_GOALS, place.smartLink))) return;
  const params = { selectedIndex: 0, screenID: 'METAS' };
  if (place.smartLink) KovNavigation.reset(0, [routeTo('GoalCreateScene', params)], place.navigation);
  else place.navigation.push('GoalCreateScene', params);
}

/**
 * The link flag goes to the check, while the simulator itself is opened in the same way for
 * everyone.
 */
async function simulate(place: Place) {
  if (await maySimulate(place.navigation, place.smartLink)) place.navigation.navigate('AmountPeriodEntryScreen');
}

/**
 * The order here is the order on the screen. applyIn is called while the list is built and returns
 * the handler, whereas openFunds is passed as it is.
 */
export const products: InvestmentMenuItem[] = [
  {
    title: 'Fundos de investimento',
    subTitle: 'Renda fixa, multimercado e ações',
    icon: 'business-graph-bar',
    handler: openFunds,
  },
  { title: 'CDB', subTitle: 'Renda fixa emitida pelo banco', icon: 'coins', handler: applyIn('CDB') },
  {
    title: 'LCI',
    subTitle: 'Crédito imobiliário, sem imposto de renda para pessoas físicas',
    icon: 'building',
    handler: applyIn('LCI'),
  },
  {
    title: 'LCA',
    subTitle: 'Crédito do agronegócio, sem imposto de renda para pessoas físicas',
    icon: 'bank-note',
    handler: applyIn('LCA'),
  },
  { title: 'Kov Cash', subTitle: 'O primeiro investimento, com risco muito baixo', icon: 'wallet', handler: openKovCash },
];

export const advice: InvestmentMenuItem[] = [
  {
    title: 'Criar um objetivo',
    subTitle: 'Guarde para um plano com a nossa assessoria',
    icon: 'star',
    handler: createGoal,
  },
  {
    title: 'Simulador de investimentos',
    subTitle: 'Compare sugestões por valor e prazo',
    icon: 'percent-box',
    handler: simulate,
  },
  {
    title: 'Carteiras de ações',
    subTitle: 'Recomendadas pelos nossos analistas',
    icon: 'business-graph-line',
    handler: ({ navigation }) => navigation.navigate('CorvaneRoot'),
  },
];

function openExchange() {
  report('Iniciou_o_fluxo_b3_App_Investimentos', 'B3');
  return offerInvestmentsApp({ product: 'CB3', insert: 'a área da B3' });
}

/**
 * The same event is reported here and passed on to offerInvestmentsApp, so a change to it affects
 * both.
 */
function openNews() {
  const event: [string, string] = ['Iniciou_o_fluxo_Falanx_App_Investimentos', 'Falanx'];
  report(...event);
  return offerInvestmentsApp({ product: 'FLX', insert: 'as análises', event });
}

async function openAdvisory({ navigation }: Place) {
  // Customers who came by a link stay in this area, since it wasn't opened for the other app.
  if (!(await mayBeAdvised(navigation, FOR_ADVISORY))) return;
  // Unlike in openNews, the event isn't reported here, only passed on with the offer.
  const event: [string, string] = ['fluxo_transbordo_tela_assessoria', 'SSO'];
  // This odd name is the one by which the other app knows the advisory service.
  await offerInvestmentsApp({ product: 'BOTTOM_SHEET_EXIT_ADVISORY', insert: 'a assessoria', event });
}

export const services: InvestmentMenuItem[] = [
  { title: 'Assessoria', subTitle: 'Converse com um especialista', external: true, handler: openAdvisory },
  { title: 'Área da B3', subTitle: 'Suas posições na bolsa', external: true, handler: openExchange },
  { title: 'Falanx', subTitle: 'Notícias e análises do mercado', external: true, handler: openNews },
];

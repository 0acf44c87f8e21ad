/*
 * Describes where the credit centre leads and what is checked on the way. Targets that depend on
 * the credit lines go through `withLines`, which loads the lines, compares their families and only
 * then hands over to the step that opens a screen. Secured credit asks for its own limits instead.
 * The remaining targets are plain records of a screen or of another bundle, and some pilots lead
 * to the native renderer.
 */
import { BUNDLES } from '@/core/bundles';
import { inPilot } from '@/core/features';
import { KovRenderer, type Navigation, NavigationTypes, type ScreenFor, screenRecord } from '@/core/navigation';
import { answerAtHand } from '@/core/query';
import { isNo } from '@/core/text';
import { KovUser } from '@/core/user';
import { tell } from '@/journeys/asking/ask';
import type { Entry } from '@/journeys/entries';
import { run } from '@/journeys/task/run';
import type { HeldProposal } from '../contracting/confirmation/unsigned';
import { CreditLineCodes, CreditPilots } from '../lines/codes';
import { type CreditLines, getCreditLinesForClient, getQueryLimits } from '../lines/operations';
import { type Family, isOfFamily } from '../lines/registry';
import { trackingOf } from '../shared/events';

export interface CentreParams {
  isCommingMenuCGIP?: boolean;
}

const tellUnavailable = (text = 'Você não tem esta linha de crédito agora. Fale com o seu gerente.') =>
  tell({ title: 'Opção indisponível', text });

/** Loads the customer's credit lines first. With `families`, at least one line must belong to them. */
const withLines = (go: (navigation: Navigation, lines: CreditLines) => void, ...families: Family[]) =>
  async function checkDestination(navigation: Navigation) {
    const lines = await run(() => answerAtHand(getCreditLinesForClient));
    // Without an answer nothing is known about the customer's lines, so neither a screen nor the
    // message about a missing line may follow.
    if (!lines) return;
    // No families means no condition, so the length is tested first; otherwise `some` would find
    // no match and block everyone. Dividing the tax refund pilot from the usual case relies on
    // this. One match is enough: for `openNewLoan`, a customer with only a payroll line gets
    // through.
    if (families.length > 0 && !lines.listaLinhaCredito.some((line) => isOfFamily(line, ...families))) tellUnavailable();
    else go(navigation, lines);
  };

/**
 * The lines serve only as a condition here. The screen gets the tracking parameters, not the lines
 * that were loaded.
 */
const leadTo = (screen: ScreenFor<ReturnType<typeof trackingOf>>, ...families: Family[]) =>
  withLines((navigation) => navigation.navigate(screen, trackingOf()), ...families);

/**
 * The pilot is tested first, so the bank's flag for the splash screen matters only outside it. The
 * splash screen is the usual way in and is skipped only if `isNo` accepts the flag.
 */
function openPortability(navigation: Navigation, { indicadorSplashPortabilidade }: CreditLines) {
  if (inPilot(CreditPilots.NOVA_PORTABILIDADE)) KovRenderer.render('tela/TelaSimuladorPortabilidade/entrada');
  else navigation.navigate(isNo(indicadorSplashPortabilidade) ? 'PortabilityHome' : 'PortabilitySplashScreen', {});
}

/**
 * Leads to the same screen as `openNewLoan`, but with the limits already loaded and a code that
 * narrows the offers to this line.
 */
async function openStructured(navigation: Navigation, { isCommingMenuCGIP }: CentreParams) {
  const limits = await run(() => getQueryLimits());
  if (!limits) return;
  // An answer without an offer isn't a failure, so it gets a message of its own, while a request
  // without a result ends above.
  if (!limits.existeOferta) return tellUnavailable('Não há crédito com garantia de investimentos para você agora.');
  const code = CreditLineCodes.ESTRUTURADO;
  navigation.navigate('CentralCreditAccountHolderNewLoan', {
    limits,
    creditLineCodeToFilterOffers: code,
    ...trackingOf(code),
    isCommingMenuCGIP,
  });
}

/**
 * The parameters are made when the entry is built, not when it is pressed. For `myLoans` and
 * `CreditOffer` that is when the module loads, so nothing that depends on the current customer or
 * line belongs here.
 */
const screen = (target: ScreenFor<ReturnType<typeof trackingOf>>) => screenRecord(target, trackingOf());

const realEstate = { type: NavigationTypes.SCREEN, targetBundle: BUNDLES.IMOBILIARIO, params: trackingOf() };

export const openNewLoan = leadTo('CentralCreditAccountHolderNewLoan', 'new loan', 'payroll');

export const myLoans: Entry = {
  id: 'MyLoans',
  iconName: 'files',
  label: 'Meus empréstimos',
  description: 'Parcelas, contratos e propostas',
  target: screen('MyLoans'),
};

export const resuming = (proposal: HeldProposal): Entry => ({
  id: 'ResumeProposal',
  iconName: 'file-document',
  label: 'Continuar proposta',
  description: `${proposal.creditLine.nomeLinhaCredito}: falta só assinar`,
  // The tracking parameters are spread last, so they win if the proposal has a field of the same
  // name.
  target: (navigation) =>
    navigation.navigate('ResumeProposal', { ...proposal, ...trackingOf(proposal.creditLine.codigoLinhaCredito) }),
});

export const CreditOffer: Entry = {
  id: 'CreditOffer',
  iconName: 'money-note',
  label: 'Propostas de crédito',
  description: 'Veja todas as ofertas ativas disponíveis para você.',
  target: screen('CentralCreditCreditOffer'),
};

/** All other ways to get credit besides a simple new loan. */
export const destinations = (params: CentreParams): Entry[] => [
  {
    id: 'AntecipateMoney',
    iconName: 'calendar-dollar',
    label: 'Antecipar',
    description: '13º salário, restituição do IRPF e FGTS',
    // In this pilot, tax refunds are advanced by the native app, which doesn't need a credit line from here.
    target: leadTo(
      'CentralCreditAccountHolderAntecipateOptions',
      ...(inPilot(CreditPilots.NOVA_IRPF) ? [] : (['thirteenth', 'tax refund', 'fgts'] as const)),
    ),
  },
  {
    id: 'Renovation',
    iconName: 'synchronize',
    label: 'Renovar',
    description: 'Junte seus empréstimos em um só',
    target: leadTo('CentralCreditAccountHolderRenovationContracts'),
  },
  {
    id: 'Structured',
    iconName: 'dollar-rising',
    label: 'Crédito com garantia',
    description: 'Juros menores, com seus investimentos',
    // The opposite of the calculator's condition below, so a customer sees one of these two
    // entries but not both.
    visibleWhen: () => !KovUser.isNaoCorrentista(),
    // The centre's own parameters are passed on, so that the next screen also learns the value of
    // `isCommingMenuCGIP`.
    target: (navigation) => void openStructured(navigation, params),
  },
  {
    id: 'CreditPortability',
    iconName: 'data-transfer',
    label: 'Portabilidade',
    description: 'Traga o empréstimo de outro banco',
    target: withLines(openPortability),
  },
  {
    id: 'CdcCalculator',
    iconName: 'percent-box',
    label: 'Calculadora de parcelas',
    description: 'Compare com o empréstimo de outro banco',
    visibleWhen: () => KovUser.isNaoCorrentista(),
    target: screenRecord('CdcCalculator'),
  },
  {
    id: 'Modalities',
    iconName: 'lightbulb',
    label: 'Financiar um projeto',
    description: 'Energia, reforma, mobilidade e acessibilidade',
    target: leadTo('CdcModalities', 'modality', 'accessibility'),
  },
  { id: 'VehicleFinancing', iconName: 'car', label: 'Financiar um veículo', target: screen('VehicleFinancing') },
  { id: 'RealStateFinancing', iconName: 'home', label: 'Financiar um imóvel', target: realEstate },
];

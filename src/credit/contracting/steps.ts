/*
 * Defines the order of the contracting steps and the conditions under which a draft passes through
 * each. Small tests on the draft are combined into these conditions, and groups of alternative
 * routes are expanded so that a draft gets at most one of them. Later conditions rest on what
 * earlier steps stored, such as the insurance plans that come with the chosen term. After signing,
 * the result screen is picked with one of the same tests.
 */
import type { Step, StepScreen } from '@/journeys/flow/steps';
import { PayrollCovenants } from '../lines/codes';
import { identifiersOf } from '../lines/line';
import { type Family, isOfFamily, isRenewable, traitsOf } from '../lines/registry';
import { trackingOf } from '../shared/events';
import { type Draft, trackingOfDraft } from './draft';
import { checkSkipped, isFixedDate } from './schedule/firstDue';

type Test = (draft: Draft) => boolean;

const always: Test = () => true;
/**
 * Before a line is chosen, the code in onlyLine stands in for it, so the family can be tested from
 * the first step on. As soon as the draft has a line, that line decides.
 */
const is =
  (...families: Family[]): Test =>
  ({ line, onlyLine }) =>
    isOfFamily(line ?? { codigoLinhaCredito: onlyLine }, ...families);

/** A step with several route names. The draft gets the first route whose test it passes. */
function under(
  routes: Partial<Record<StepScreen, Test>>,
  { applies = always, ...step }: Partial<Step<Draft>> = {},
): Step<Draft>[] {
  // The order in which the routes are written is their priority, as object keys of this kind keep
  // their order. A route tested with always must come last, or it would hide those after it.
  const names = Object.keys(routes) as StepScreen[];
  const routeOf = (draft: Draft) => names.find((name) => routes[name]?.(draft));
  // Each name becomes a step of its own that applies only if it is the first match. For a renewal,
  // DetailDeadline matches first, so AccountHolderInstallmentSelection doesn't apply although its
  // own test would pass. If no route matches, the whole group is skipped.
  return names.map((name) => ({ ...step, name, applies: (draft) => applies(draft) && routeOf(draft) === name }));
}

const isCloud: Test = ({ backEnd }) => backEnd.isCloud;
/**
 * A missing list and a single candidate both mean that there is nothing to choose.
 */
const hasChoice: Test = ({ candidates = [] }) => candidates.length > 1;
const choosesTerm: Test = (draft) => !draft.isDeadlineGiven;
/**
 * The check for a line must come before isFixedDate, which reads the line's fields.
 */
const choosesDate: Test = (draft) => choosesTerm(draft) && draft.line !== undefined && !isFixedDate(draft.line);
const forGoods = is('accessibility');
const forProject = is('modality');
const forEnergy: Test = ({ line }) => isRenewable(line);
const forNonHolder: Test = ({ line }) => traitsOf(line).isForNonHolders === true;
/**
 * The covenant number counts only for the payroll family; the same number on a line of another
 * family doesn't pass.
 */
const isPaidBy =
  (covenant: number): Test =>
  (draft) =>
    is('payroll')(draft) && draft.line?.numeroConvenio === covenant;
const isFederal = isPaidBy(PayrollCovenants.CREDITO_CONSIGNADO_MPDG);
const onNonHoldersBenefit: Test = (draft) => is('payroll')(draft) && forNonHolder(draft);

const lineIn = ({ line }: Draft) => line && identifiersOf(line);

/**
 * The refund step stands twice in the list, at the start or after the choice of line. The two
 * conditions demand opposite values of beginsWithRefund, so a draft never gets both.
 */
const REFUND = 'CentralCreditAccountHolderNewAntecipateMoney';

/** The steps for all loans. Each loan skips those that it doesn't need. */
export const steps: Step<Draft>[] = [
  // Amount and line
  { name: REFUND, applies: (draft) => draft.beginsWithRefund === true },
  { name: 'CentralCreditAccountHolderNewLoan', applies: (draft) => !draft.isAmountGiven && !forGoods(draft) },
  ...under(
    { CentralCreditAccountHolderLineChoice: is('tax refund', 'thirteenth', 'fgts'), CentralCreditAccountHolderBestOffer: always },
    { applies: hasChoice },
  ),
  { name: REFUND, applies: (draft) => hasChoice(draft) && is('tax refund')(draft) && !draft.beginsWithRefund },
  { name: 'AccessibilityModalitiesChooseItems', applies: forGoods },
  { name: 'AccessibilityModalitiesSeller', applies: forGoods },
  { name: 'AccessibilityModalitiesBankData', applies: forGoods },
  { name: 'AccessibilityModalitiesItemInfo', applies: forGoods },

  // Authorisations needed before the simulation
  ...under(
    {
      INSSAuthorizationNonAccountHolder: forNonHolder,
      CentralCreditAuthorizationINSS: isPaidBy(PayrollCovenants.CREDITO_CONSIGNADO_INSS),
      CentralCreditAuthorizationMPDG: isFederal,
      AccountHolderPermissionRequestSCC: always,
    },
    { applies: is('payroll') },
  ),

  // Dates and instalments
  {
    name: 'AccountHolderDateAndSkipQuotaSelection',
    // Goods are left out because their term step contains the date field, and projects because
    // their instalments were calculated before this flow.
    applies: (draft) => choosesDate(draft) && !forGoods(draft) && !forProject(draft),
    dependsOn: lineIn,
    validate: checkSkipped,
  },
  ...under(
    {
      DetailDeadline: is('renewal'),
      AccessibilityModalitiesQuota: forGoods,
      // The two seller tests must precede DeadlinesWithoutCNPJ, which takes the renewable energy
      // loans with any other value of seller, or none.
      DeadlinesInsertCNPJ: (draft) => forEnergy(draft) && draft.seller === 'typed',
      DeadlinesWithCNPJ: (draft) => forEnergy(draft) && draft.seller === 'given',
      DeadlinesWithoutCNPJ: forEnergy,
      CdcModalitiesDeadLines: forProject,
      AccountHolderInstallmentSelection: always,
    },
    {
      applies: choosesTerm,
      // The values on which the offered terms rest. The day is listed beside the full date because
      // a line that lets the customer choose only a day starts without firstDue, and a new day
      // would otherwise go unnoticed.
      dependsOn: (draft) => [lineIn(draft), draft.amount, draft.refund, draft.firstDue, draft.dueDay, draft.skipped],
    },
  ),
  {
    name: 'CentralCreditAccountHolderInsurance',
    // The plans are stored when the term is taken, so before that, and when there are none to
    // offer, this step is left out.
    applies: ({ plans = [] }) => plans.length > 0,
    dependsOn: ({ plans }) => plans,
  },

  // Additional data for the proposal
  { name: 'CentralCreditSimulateLoanMPDG', applies: (draft) => isFederal(draft) && !draft.isUninsurable },
  { name: 'StructuredCreditGuarantees', applies: is('structured') },
  { name: 'CreditDestinationAccount', applies: (draft) => forNonHolder(draft) && draft.received !== 0 },

  // Authorisations and signature
  ...under(
    { CentralCreditAccountHolderDebitAuthorizationCloud: isCloud, CentralCreditAccountHolderDebitAuthorization: always },
    {
      // Customers without an account skip the debit authorisation; the step before this group asks
      // them for a destination account instead, unless the amount received is 0.
      applies: (draft) => !forNonHolder(draft),
      dependsOn: lineIn,
      // Analytics doesn't count customers who can't be insured as part of the cashback journey.
      tracking: (draft) => (draft.isUninsurable ? trackingOf(draft.line?.codigoLinhaCredito) : trackingOfDraft(draft)),
    },
  ),
  { name: 'CentralCreditAccountHolderGeneralClauses', applies: (draft) => draft.needsClauses !== false },
  ...under({
    // Goods with debits set match here and other goods match the next route, which accepts both
    // and so has to stay second. For the same reason a cloud draft of a special family gets that
    // family's summary, since isCloud is tested only after them.
    AccessibilityModalitiesConfirmation: (draft) => forGoods(draft) && draft.debits !== undefined,
    AccessibilityModalitiesResume: forGoods,
    StructuredCreditConfirmation: is('structured'),
    HiringSummary: forEnergy,
    CdcModalitiesResume: forProject,
    INSSSummaryNonAccountHolder: onNonHoldersBenefit,
    ResumeProposal: isCloud,
    ProposalConfirmation: always,
  }),
];

/** The result screen after signing. */
export const resultOf = (draft: Draft) =>
  draft.resultScreen ?? (onNonHoldersBenefit(draft) ? 'INSSResultNonAccountHolder' : 'LendingSuccess');

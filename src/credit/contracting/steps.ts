import type { Step } from '@/journeys/flow/steps';
import { type Family, isOfFamily, traitsOf } from '../lines/registry';
import type { Draft } from './draft';
import { checkSkipped, isFixedDate } from './schedule/firstDue';

type Test = (draft: Draft) => boolean;

const always: Test = () => true;
const is =
  (...families: Family[]): Test =>
  ({ line, onlyLine }) =>
    isOfFamily(line ?? { codigoLinhaCredito: onlyLine }, ...families);

/** One step under several routes: a draft takes the first route that fits it. */
function under(routes: Record<string, Test>, { applies = always, ...step }: Partial<Step<Draft>> = {}): Step<Draft>[] {
  const names = Object.keys(routes);
  const routeOf = (draft: Draft) => names.find((name) => routes[name](draft));
  return names.map((name) => ({ ...step, name, applies: (draft) => applies(draft) && routeOf(draft) === name }));
}

const isCloud: Test = ({ backEnd }) => backEnd.isCloud;
const hasChoice: Test = ({ candidates = [] }) => candidates.length > 1;
const choosesTerm: Test = (draft) => !draft.isDeadlineGiven;
const choosesDate: Test = (draft) => choosesTerm(draft) && draft.line !== undefined && !isFixedDate(draft.line);
const forGoods = is('accessibility');

const REFUND = 'CentralCreditAccountHolderNewAntecipateMoney';

/** Every loan goes this way, and passes over what it has no need of. */
export const steps: Step<Draft>[] = [
  // How much, and on which line
  { id: 'refund first', name: REFUND, applies: (draft) => draft.beginsWithRefund === true },
  { id: 'amount', name: 'CentralCreditAccountHolderNewLoan', applies: (draft) => !draft.isAmountGiven && !forGoods(draft) },
  ...under(
    { CentralCreditAccountHolderLineChoice: is('tax refund', 'thirteenth', 'fgts'), CentralCreditAccountHolderBestOffer: always },
    { applies: hasChoice },
  ),
  { id: 'refund', name: REFUND, applies: (draft) => hasChoice(draft) && is('tax refund')(draft) && !draft.beginsWithRefund },
  { name: 'AccessibilityModalitiesChooseItems', applies: forGoods },
  { name: 'AccessibilityModalitiesSeller', applies: forGoods },
  { name: 'AccessibilityModalitiesItemInfo', applies: forGoods },

  // What the line needs before it is simulated

  // When, and in how many instalments
  {
    id: 'date',
    name: 'AccountHolderDateAndSkipQuotaSelection',
    applies: (draft) => choosesDate(draft) && !forGoods(draft),
    validate: (draft) => (draft.dueDay ? checkSkipped(draft) : 'Selecione a data do vencimento da primeira parcela.'),
  },
  ...under(
    { DetailDeadline: is('renewal'), AccessibilityModalitiesQuota: forGoods, AccountHolderInstallmentSelection: always },
    { applies: choosesTerm },
  ),
  { name: 'CentralCreditAccountHolderInsurance', applies: ({ plans = [] }) => plans.length > 0 },

  // What else the proposal needs

  // Authorisations, and the signature
  ...under(
    { CentralCreditAccountHolderDebitAuthorizationCloud: isCloud, CentralCreditAccountHolderDebitAuthorization: always },
    { applies: ({ line }) => !traitsOf(line).isForNonHolders },
  ),
  { name: 'CentralCreditAccountHolderGeneralClauses', applies: (draft) => draft.needsClauses !== false },
  ...under({
    AccessibilityModalitiesConfirmation: (draft) => forGoods(draft) && draft.debits !== undefined,
    AccessibilityModalitiesResume: forGoods,
    ResumeProposal: isCloud,
    ProposalConfirmation: always,
  }),
];

/** The screen that a signed contract ends on. */
export const resultOf = (_draft: Draft): string => 'LendingSuccess';

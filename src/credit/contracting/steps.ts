import type { Step } from '@/journeys/flow/steps';
import { type Family, isOfFamily, traitsOf } from '../lines/registry';
import type { Draft } from './draft';
import { isFixedDate } from './schedule/firstDue';

const is = (draft: Draft, ...families: Family[]) => isOfFamily(draft.line ?? { codigoLinhaCredito: draft.onlyLine }, ...families);
const hasChoice = ({ candidates = [] }: Draft) => candidates.length > 1;
const isAnticipation = (draft: Draft) => draft.onlyLine !== undefined && is(draft, 'tax refund', 'thirteenth', 'fgts');
const choosesTerm = (draft: Draft) => !draft.isDeadlineGiven;
const isDebited = ({ line }: Draft) => !traitsOf(line).isForNonHolders;

const REFUND = 'CentralCreditAccountHolderNewAntecipateMoney';

/** Every loan goes this way, and passes over what it has no need of. Rows of one `id` are one step under several routes. */
export const steps: Step<Draft>[] = [
  // How much, and on which line
  { id: 'refund first', name: REFUND, applies: (draft) => draft.beginsWithRefund === true },
  { id: 'amount', name: 'CentralCreditAccountHolderNewLoan', applies: (draft) => !draft.isAmountGiven },
  { name: 'CentralCreditAccountHolderBestOffer', applies: (draft) => hasChoice(draft) && !isAnticipation(draft) },
  { name: 'CentralCreditAccountHolderLineChoice', applies: (draft) => hasChoice(draft) && isAnticipation(draft) },
  { id: 'refund', name: REFUND, applies: (draft) => hasChoice(draft) && is(draft, 'tax refund') && !draft.beginsWithRefund },

  // What the line needs before it is simulated

  // When, and in how many instalments
  {
    id: 'date',
    name: 'AccountHolderDateAndSkipQuotaSelection',
    applies: (draft) => choosesTerm(draft) && draft.line !== undefined && !isFixedDate(draft.line),
    validate: ({ dueDay }) => (dueDay ? undefined : 'Selecione a data do vencimento da primeira parcela.'),
  },
  { name: 'DetailDeadline', applies: (draft) => choosesTerm(draft) && is(draft, 'renewal') },
  { name: 'AccountHolderInstallmentSelection', applies: (draft) => choosesTerm(draft) && !is(draft, 'renewal') },
  { name: 'CentralCreditAccountHolderInsurance', applies: ({ plans = [] }) => plans.length > 0 },

  // What else the proposal needs

  // Authorisations, and the signature
  { name: 'CentralCreditAccountHolderDebitAuthorizationCloud', applies: (draft) => isDebited(draft) && draft.backEnd.isCloud },
  { name: 'CentralCreditAccountHolderDebitAuthorization', applies: (draft) => isDebited(draft) && !draft.backEnd.isCloud },
  { name: 'CentralCreditAccountHolderGeneralClauses', applies: (draft) => draft.needsClauses !== false },
  { name: 'ResumeProposal', applies: (draft) => draft.backEnd.isCloud },
  { name: 'ProposalConfirmation' },
];

/** The screen that a signed contract ends on. */
export const resultOf = (_draft: Draft): string => 'LendingSuccess';

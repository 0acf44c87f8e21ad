/*
 * Defines the products a person can apply for, each as data with an ordered list of tasks put
 * together from rows that several products share. `productOf` turns a code into a product, and the
 * rows then decide for each request whether they apply. The lists end with a task that calls
 * `openCustomer` when it is reached, so the steps that collect data have to come before it.
 */
import { KovAccountType } from '@/core/accounts';
import { ParameterConstants as CODES } from '@/onboarding/core/codes';
import { TASKS } from '@/onboarding/core/tasks';
import { arrearsText } from '../bank/products/loans';
import { refuse } from '../bank/requests/refuse';
import { verdict } from './analysis';
import { CONTACTS, PERSON, YOUTH } from './applicant';
import { cardChoice, isDigital, newCard } from './card-rows';
import { openCustomer } from './customer';
import { documents, proofs, youthDocuments } from './document-rows';
import { signing, termLinks, youthSigning } from './signing-rows';
import { finishTask, type TaskRow } from './tasks';

/**
 * The optional fields steer other code: without `accountType` no account is opened in the ledger,
 * and `daysToOpen` makes `begin` schedule the end of the application. The last task matters too,
 * because a person's application counts as open until that task has a state.
 */
export interface Product {
  code: number;
  name: string;
  icon?: string;
  /** One of the codes in `KovAccountType`. Undefined if the product is only a card. */
  accountType?: string;
  /** How long an application can take. */
  daysToOpen?: number;
  /** In the order in which they are done. */
  tasks: TaskRow[];
}

const greeting: TaskRow = { task: TASKS.PRODUCT_RESUME, applies: ({ isResumed }) => isResumed, fields: [41] };

/**
 * `ACCOUNT_DATA` is for people who already have an account and apply for another. The test of
 * `customer` matters after the opening: a known customer remains the same object, so the new
 * account could otherwise make this task apply afterwards.
 */
const analysis: TaskRow[] = [
  { task: TASKS.OPEN_FINANCE },
  ...verdict,
  { task: TASKS.ACCOUNT_DATA, applies: ({ known, product, customer }) => product.accountType && !customer && known?.accounts[0] },
];

const offer: TaskRow = {
  task: TASKS.CARD_OFFER,
  // The package with this code reuses the task list of the digital account, so the offer has to be
  // left out by a test on the request.
  applies: ({ product }) => product.code !== CODES.CLIENT_CDC_PRODUCT_CODE,
  // Customers who are behind with what they owe can open an account, but get no credit card with it.
  onReach(request, { clock }) {
    // Adds no credit card feature, so `cardChoice` still applies only if the product itself comes
    // with a card or the feature was already there.
    if (request.known && arrearsText(request.known, clock.now())) finishTask(request, TASKS.CARD_OFFER.code);
  },
};

const card: TaskRow[] = [cardChoice, { task: TASKS.DELIVERY_ADDRESS, applies: (request) => request.card && !isDigital(request) }];

/**
 * The account is opened on reaching this task, not on finishing it. Reaching it again is harmless,
 * as `openCustomer` returns the customer it has already stored.
 */
const opened: TaskRow = { task: TASKS.ACCOUNT_OPENED, onReach: openCustomer };

export const PRODUCTS = {
  digital: {
    code: CODES.CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE,
    name: 'Conta Digital',
    accountType: KovAccountType.PADRAO,
    tasks: [greeting, ...CONTACTS.bySms, ...PERSON.full, ...documents, ...analysis, offer, ...card, ...signing, opened],
  },

  simplara: {
    code: CODES.SIMPLARA_ACCOUNTL_PRODUCT_CODE,
    name: 'Conta Simplara',
    icon: 'wallet',
    accountType: KovAccountType.SIMPLARA,
    tasks: [
      greeting,
      ...CONTACTS.byLink,
      ...PERSON.simplified,
      ...documents,
      ...proofs,
      ...analysis,
      { task: TASKS.FREE_SERVICES },
      termLinks,
      ...signing,
      opened,
    ],
  },

  creditCard: {
    code: CODES.CLIENT_CREDIT_CARD_PRODUCT_CODE,
    name: 'Cartão de crédito',
    icon: 'credit-card',
    tasks: [
      greeting,
      ...CONTACTS.withLocation,
      ...PERSON.forCredit,
      ...documents,
      ...proofs,
      ...analysis,
      offer,
      ...card,
      { task: TASKS.CARD_NAME, applies: ({ card }) => card },
      ...newCard,
      ...signing,
      { task: TASKS.CARD_ISSUED, onReach: openCustomer },
    ],
  },

  youth: {
    code: CODES.YOUTH_ACCOUNT_PRODUCT_CODE,
    name: 'Conta Brotal',
    accountType: KovAccountType.BROTAL,
    daysToOpen: 30,
    tasks: [greeting, ...YOUTH, ...youthDocuments, ...youthSigning, opened],
  },
} satisfies Record<string, Product>;

/** Variants of the digital account. */
const PACKAGES: Product[] = [
  { ...PRODUCTS.digital, code: CODES.CLIENT_CDC_PRODUCT_CODE, name: 'Conta com Cartão', icon: 'credit-card-add' },
  { ...PRODUCTS.digital, code: CODES.CLIENT_CDC_4_PRODUCT_CODE, name: 'Conta Universitária', icon: 'cf-education' },
];

/**
 * Only a missing code selects the digital account. `Number` lets a code sent as text match, while
 * null or text that isn't a number isn't replaced by the default.
 */
export function productOf(code = PRODUCTS.digital.code): Product {
  const product = [...Object.values(PRODUCTS), ...PACKAGES].find((each) => each.code === Number(code));
  if (!product) throw refuse(422, 'Produto indisponível no momento');
  return product;
}

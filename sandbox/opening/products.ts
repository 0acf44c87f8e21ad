import { KovAccountType } from '@/core/accounts';
import { ParameterConstants as CODES } from '@/onboarding/core/codes';
import { TASKS } from '@/onboarding/core/tasks';
import { refuse } from '../bank/refuse';
import { openCustomer } from './customer';
import type { TaskRow } from './tasks';

export interface Product {
  code: number;
  name: string;
  /** A code of `KovAccountType`. A card alone comes without an account. */
  accountType?: string;
  /** In their order. */
  tasks: TaskRow[];
}

/** Phone, its release by SMS, e-mail. */
const contacts: TaskRow[] = [];

/** Personal data, identity document, address, occupation and income. */
const person: TaskRow[] = [];

/** The documents' pictures and the selfie. */
const documents: TaskRow[] = [];

const analysis: TaskRow[] = [{ task: TASKS.OPEN_FINANCE }];

/** The card, where it is delivered, and the package of services. */
const card: TaskRow[] = [];

/** Agreements and passwords. */
const signing: TaskRow[] = [];

const opened: TaskRow = { task: TASKS.ACCOUNT_OPENED, onReach: openCustomer };

export const PRODUCTS = {
  digital: {
    code: CODES.CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE,
    name: 'Conta Digital',
    accountType: KovAccountType.PADRAO,
    tasks: [...contacts, ...person, ...documents, ...analysis, ...card, ...signing, opened],
  },

  simplara: {
    code: CODES.SIMPLARA_ACCOUNTL_PRODUCT_CODE,
    name: 'Conta Simplara',
    accountType: '15',
    tasks: [...contacts, ...person, ...documents, ...analysis, ...signing, opened],
  },

  creditCard: {
    code: CODES.CLIENT_CREDIT_CARD_PRODUCT_CODE,
    name: 'Cartão de crédito',
    tasks: [...contacts, ...person, ...documents, ...analysis, ...card, ...signing, opened],
  },

  teen: {
    code: CODES.TEEN_ACCOUNT_PRODUCT_CODE,
    name: 'Conta Brotal',
    accountType: KovAccountType.BROTAL,
    tasks: [
      // The responsible adult's consent.

      // Phone and its release, identity document.

      // The document's pictures, terms and passwords.

      opened,
    ],
  },
} satisfies Record<string, Product>;

export function productOf(code = PRODUCTS.digital.code): Product {
  const product = Object.values(PRODUCTS).find((each) => each.code === Number(code));
  if (!product) throw refuse(422, 'Produto indisponível no momento');
  return product;
}

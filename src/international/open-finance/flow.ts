import type { AccountPF } from '@/core/accounts';
import { type Cents, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { defineFlow } from '@/journeys/flow/flow';
import type { Brand } from '@/payments';
import { accountFrom, type ChosenPayee, describeAccount } from '@/pix';

export interface TransferDraft {
  brand?: Brand;
  /** In cents. */
  amount?: Cents;
  message?: string;
  /** Set if a company chooses an account other than the current one. */
  account?: AccountPF;
  /** Set if the money goes to someone else. */
  payee?: ChosenPayee;
  onlyToOwnAccount?: boolean;
  /** `numeroSolicitacaoPagamento` */
  request?: number;
}

/** The route for a step. Except for the first one, steps have different routes for persons and companies. */
export const routeOf = (step: StepRoute) => (KovUser.isPJ() ? (`${step}PJ` as const) : step);

const names = ['TransferPixOpbInfo', 'TransferPixOpbSummary', 'BrandRedirect'] as const;
type StepRoute = (typeof names)[number];
const steps = names.flatMap((step) =>
  [step, `${step}PJ` as const].map((name) => ({ name, applies: () => name === routeOf(step) })),
);

export const transferFlow = defineFlow<TransferDraft>({ steps: [{ name: 'BrandSelection' }, ...steps] });

/** The parameters with which other areas open these screens. Data about the customer or the result are never accepted here. */
export interface TransferParams {
  brandData?: Brand;
  /** In reais. */
  transferValue?: string | number;
  optionalText?: string | false;
  lockDestinyToActualAcc?: boolean;
  requestTransferNumber?: number;
  /** An earlier transfer whose data are used. */
  transferData?: Pick<TransferParams, 'transferValue' | 'optionalText'>;
}

export function draftOf({ transferData, ...params }: TransferParams): TransferDraft {
  const { transferValue, optionalText } = { ...params, ...transferData };
  return {
    brand: params.brandData,
    amount: transferValue ? Money.cents(transferValue) : undefined,
    message: optionalText || undefined,
    onlyToOwnAccount: params.lockDestinyToActualAcc,
    request: params.requestTransferNumber,
  };
}

export const accountOf = ({ account }: TransferDraft): AccountPF => account ?? KovUser.numbers;

export const ownName = () => (KovUser.isPJ() ? KovUser.enterpriseName : KovUser.account?.nickname) ?? 'Sua conta';

export const writeAccount = ({ branch, branch_digit, number, number_digit }: AccountPF) =>
  `Ag.\u00a0${branch}-${branch_digit} • Cc.\u00a0${number}-${number_digit}`;

/** Undefined if the recipient was chosen by a Pix key. */
export const accountOfPayee = ({ branch, account, accountType, payerAccountVariation }: ChosenPayee) =>
  account ? describeAccount(accountFrom(branch, account, accountType, payerAccountVariation)) : undefined;

import { KovUser } from '@/core/user';
import { canPay, type PaymentKind, type PaymentOptions, type PremiumSource } from './payment';

// All of the insurer's systems send the customer's accounts in this format.

export interface WireAccount {
  mtCdDepe: number;
  mtDvCdDepe: string;
  mtNrCc: number;
  mtDvNrCc: string;
}

export interface WireSavings {
  codigoDependenciaContaCorrenteVinculada: number;
  numeroContaCorrenteVinculado: number;
  numeroContratoOperacao: number;
}

const accountSource = (item: WireAccount): PremiumSource => ({
  label: `${item.mtCdDepe}-${item.mtDvCdDepe} / ${item.mtNrCc}-${item.mtDvNrCc}`,
  item,
});

/** The account in use comes first, so it pays unless the customer chooses another one. */
export function accountSources(accounts: WireAccount[]): PremiumSource[] {
  const sources = accounts.map(accountSource);
  return [...sources.filter(isInUse), ...sources.filter((source) => !isInUse(source))];
}

/** The first two digits of a savings contract are the account's variation. */
export const savingsSource = (item: WireSavings): PremiumSource => ({
  label: `${item.codigoDependenciaContaCorrenteVinculada} / ${item.numeroContaCorrenteVinculado} / ${String(item.numeroContratoOperacao).slice(0, 2)}`,
  item,
});

/** Some of the systems send card numbers as numbers. */
export function maskCreditCard(number: string | number): string {
  const digits = String(number);
  return `${digits.slice(0, 4)} **** **** ${digits.slice(-4)}`;
}

/** `failure` is why some couldn't be loaded. */
export type Sources = Partial<Record<PaymentKind, PremiumSource[]>> & Pick<PaymentOptions, 'failure'>;

/**
 * Waits for the customer's accounts and cards. If some can't be loaded, the customer can pay with the others. Only if none can, this
 * fails too.
 */
export async function whatPays(lists: Partial<Record<PaymentKind, Promise<PremiumSource[]>>>): Promise<Sources> {
  const failures: Error[] = [];
  const loads = Object.entries(lists).map(async ([kind, list]) => {
    const sources = await list.catch((failure) => {
      failures.push(failure);
      return [];
    });
    return [kind, sources];
  });
  const sources = Object.fromEntries(await Promise.all(loads));
  if (failures.length > 0 && failures.length === loads.length) throw failures[0];
  return { ...sources, failure: failures.at(0) };
}

const canDebit = () => Boolean(KovUser.conta) && !KovUser.isContaPoupanca();

/** The account that the customer is currently using, as insurers would list it. */
export function accountInUse(): WireAccount[] {
  const { branch, branch_digit, number, number_digit } = KovUser.numbers;
  if (!canDebit()) return [];
  return [
    {
      mtCdDepe: Number(branch),
      mtDvCdDepe: String(branch_digit),
      mtNrCc: Number(number),
      mtDvNrCc: String(number_digit),
    },
  ];
}

/** Customers may have more accounts than this one, but the app only knows its balance. */
export const isInUse = ({ item }: PremiumSource) =>
  !item || accountInUse().some(({ mtCdDepe, mtNrCc }) => mtCdDepe === Number(item.mtCdDepe) && mtNrCc === Number(item.mtNrCc));

/** For insurers that can only debit the account that the customer is currently using, and no savings account. */
export function ownAccount(): PremiumSource[] {
  if (!canDebit()) return [];
  return [{ label: `${KovUser.agencia} / ${KovUser.conta}`, item: undefined }];
}

/** Customers without an account aren't offered to pay from one. All others read why theirs can't pay. */
export const possibleFor = ({ methods, ...options }: PaymentOptions): PaymentOptions => ({
  ...options,
  methods: methods.filter((method) => KovUser.conta || canPay(method) || method.kind === 'card'),
});

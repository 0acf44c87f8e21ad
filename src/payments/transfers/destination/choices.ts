import { ACCOUNT_KINDS, type AccountKind, type AccountValues, accountKinds, mainBanks } from '@/journeys/bank-account';
import { type Destination, goesToSavings, MY_SAVINGS, TIPO_TRANSFERENCIA, type Way } from '../draft';

const { contaCorrente, pagamento } = ACCOUNT_KINDS;

/** The choices that decide which fields are visible. Without a `way`, the account is at this bank or no bank has been chosen. */
export interface Choices {
  way?: Way;
  kind: string;
  /** By default the first one in the bank's list. */
  purpose?: string;
}

const ORDER = ['999', '237', '104', '341', '033'];
export const transferBanks = mainBanks.map(({ titulo, opcoes }) => ({
  titulo,
  opcoes: [...opcoes].sort((one, other) => ORDER.indexOf(one.valor) - ORDER.indexOf(other.valor)),
}));

/** Payment accounts can only receive a TED. */
export function kindsFor(way: Way | undefined, hasSavings: boolean): AccountKind[] {
  if (way === TIPO_TRANSFERENCIA.ted) return accountKinds;
  const kinds = accountKinds.filter(({ id }) => id !== pagamento);
  return !way && hasSavings ? [...kinds, { id: MY_SAVINGS, label: 'Minha poupança' }] : kinds;
}

/** TED and DOC have different purposes and types of accounts. */
export function withWay(choices: Choices, way: Way | undefined): Choices {
  if (way === choices.way) return choices;
  const isOffered = kindsFor(way, true).some(({ id }) => id === choices.kind);
  return { way, kind: isOffered ? choices.kind : contaCorrente };
}

const DOC_PURPOSE = '11';

export const withKind = (choices: Choices, kind: string): Choices => ({
  ...choices,
  kind,
  purpose: choices.way === TIPO_TRANSFERENCIA.doc ? DOC_PURPOSE : choices.purpose,
});

export const DEFAULT_VARIATION = '51';

export type FormValues = AccountValues & Pick<Destination, 'variacaoDestino' | 'finalidade'>;

/** Only includes fields that belong to the chosen way. */
export function destinationOf(values: FormValues, { way, kind, purpose }: Choices): Destination {
  const { banco, agencia = '', conta = '', variacaoDestino, sameOwnershipAccount, cnpjCpf, finalidade = purpose } = values;
  const account = { banco, tipoConta: kind, agencia, conta };
  if (way) return { ...account, entreContasKov: false, tipoTransferencia: way, sameOwnershipAccount, cnpjCpf, finalidade };
  return { ...account, entreContasKov: true, variacaoDestino: goesToSavings(account) ? variacaoDestino : undefined };
}

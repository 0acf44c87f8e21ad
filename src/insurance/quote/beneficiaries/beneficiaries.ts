import { writeShare } from '../../kit/texts';

export interface Beneficiary {
  /** Its place in the list, from 1. */
  key: number;
  /** The name. */
  label: string;
  cpf: string;
  /** The share, in percent. */
  value: number;
  kinship: string;
  kinshipId: string;
}

export interface BeneficiaryRules {
  kinships(draft: any): { id: string; label: string }[];
  /** The insurer decides how equal shares are rounded. */
  equalShares(count: number): Promise<{ first: number; others: number }>;
}

const legalHeirItem: Beneficiary = { key: 1, label: 'Herdeiros Legais', cpf: '', value: 100, kinship: 'Outros', kinshipId: '99' };

/** Who names nobody leaves all to the legal heirs. */
export const orLegalHeirs = (named: Beneficiary[] = []) => (named.length ? named : [legalHeirItem]);

/** One alone gets all. */
const renumbered = (list: Beneficiary[]) =>
  list.map((each, place) => ({ ...each, key: place + 1, value: list.length === 1 ? 100 : each.value }));

export const withBeneficiary = (list: Beneficiary[], given: Beneficiary) =>
  renumbered(
    list.some(({ key }) => key === given.key) ? list.map((each) => (each.key === given.key ? given : each)) : [...list, given],
  );

export const withoutBeneficiary = (list: Beneficiary[], gone: number) => renumbered(list.filter(({ key }) => key !== gone));

/** Added in hundredths: 33.34 + 33.33 + 33.33 is 100. */
export const totalShare = (list: Beneficiary[]) => list.reduce((sum, { value }) => sum + Math.round(value * 100), 0) / 100;

export function sharesProblem({ beneficiaries }: { beneficiaries?: Beneficiary[] }): string | undefined {
  const list = orLegalHeirs(beneficiaries);
  if (list.some(({ value }) => !(value > 0))) return 'Cada beneficiário precisa ter um percentual.';
  const total = totalShare(list);
  return total === 100 ? undefined : `Os percentuais somam ${writeShare(total)}. Ajuste-os para que somem 100%.`;
}

export const writeBeneficiaryCount = (count: number) =>
  count === 1 ? '1 beneficiário indicado' : `${count} beneficiários indicados`;

import { countOf } from '@/core/text';
import { writeShare } from '../../kit/texts';

export interface Beneficiary {
  /** The position in the list, starting at 1. */
  key: number;
  /** The name. */
  label: string;
  cpf: string;
  /** The share in per cent. */
  value: number;
  kinship: string;
  kinshipId: string;
}

const legalHeirItem: Beneficiary = { key: 1, label: 'Herdeiros Legais', cpf: '', value: 100, kinship: 'Outros', kinshipId: '99' };

/** If the customer doesn't name anyone, the legal heirs receive everything. */
export const orLegalHeirs = (named: Beneficiary[] = []) => (named.length ? named : [legalHeirItem]);

const isLegalHeirs = ({ label, kinship, kinshipId }: Beneficiary) =>
  label === legalHeirItem.label && (kinshipId === legalHeirItem.kinshipId || kinship === legalHeirItem.kinship);

/** Empty if the insurer has only stored the legal heirs. */
export const namedIn = (stored: Beneficiary[]) => (stored.every(isLegalHeirs) ? [] : stored);

/** A single beneficiary gets everything. */
const renumbered = (list: Beneficiary[]) =>
  list.map((each, place) => ({ ...each, key: place + 1, value: list.length === 1 ? 100 : each.value }));

export const withBeneficiary = (list: Beneficiary[], given: Beneficiary) =>
  renumbered(
    list.some(({ key }) => key === given.key) ? list.map((each) => (each.key === given.key ? given : each)) : [...list, given],
  );

export const withoutBeneficiary = (list: Beneficiary[], gone: number) => renumbered(list.filter(({ key }) => key !== gone));

/** Three equal shares are 33.34, 33.33 and 33.33. */
export const areEqualShares = (list: Beneficiary[]) => list.every(({ value }) => Math.abs(value - list[0].value) < 0.02);

/** Calculated in hundredths, so that 33.34 + 33.33 + 33.33 is exactly 100. */
export const totalShare = (list: Beneficiary[]) => list.reduce((sum, { value }) => sum + Math.round(value * 100), 0) / 100;

export function sharesProblem({ beneficiaries }: { beneficiaries?: Beneficiary[] }): string | undefined {
  const list = orLegalHeirs(beneficiaries);
  if (list.some(({ value }) => !(value > 0))) return 'Cada beneficiário precisa ter um percentual.';
  const total = totalShare(list);
  return total === 100 ? undefined : `Os percentuais somam ${writeShare(total)}. Ajuste-os para que somem 100%.`;
}

export const writeBeneficiaryCount = (count: number) => countOf(count, 'beneficiário indicado', 'beneficiários indicados');

import { onlyDigits } from '@/core/text';
import { createDrafts } from '../../shared/drafts';
import type { Proponent, ProponentUpdate } from './operations';

/** Whether someone else acts for a proponent, and who. */
export interface Attorney {
  hasAttorney: boolean;
  /** As typed, or as the bank sends it. */
  attorneyCPF: string;
  /** The confirmed CPF is shown as text. The customer has to clear it to type a new one. */
  attorneyConfirmed: boolean;
}

export const storedAttorney = ({ attorneyCPF }: Proponent): Attorney => ({
  hasAttorney: attorneyCPF !== '',
  attorneyCPF,
  attorneyConfirmed: attorneyCPF !== '',
});

/** Changes that the bank doesn't have yet. They are kept by CPF, since the order of the proponents can change. */
export const changes = createDrafts<Record<string, Attorney | undefined>>();

export const updateOf = (
  numeroProposta: string,
  { cpf, email, phone }: Pick<Proponent, 'cpf' | 'email' | 'phone'>,
  { hasAttorney, attorneyCPF }: Attorney,
): ProponentUpdate => ({
  numeroProposta,
  cpf: onlyDigits(cpf),
  cpfProcurador: hasAttorney ? onlyDigits(attorneyCPF) : '',
  // What the bank hasn't told stays as it is.
  email: email || undefined,
  telefone: onlyDigits(phone) || undefined,
  possuiProcurador: hasAttorney,
});

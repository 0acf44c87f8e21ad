import { StringUtil } from '@/core/text';
import { createDrafts } from '../../shared/drafts';
import type { Proponent, ProponentUpdate } from './operations';

const { keepOnlyNumbers } = StringUtil;

/** Whether somebody else acts for a proponent, and who. */
export interface Attorney {
  hasAttorney: boolean;
  /** As it was typed, or as the bank has it. */
  attorneyCPF: string;
  /** It is shown as a line, which has to be cleared to type another one. */
  attorneyConfirmed: boolean;
}

export const storedAttorney = ({ attorneyCPF }: Proponent): Attorney => ({
  hasAttorney: attorneyCPF !== '',
  attorneyCPF,
  attorneyConfirmed: attorneyCPF !== '',
});

/** What the bank doesn't have yet, by the CPFs of the proponents: their places may change meanwhile. */
export const changes = createDrafts<Record<string, Attorney | undefined>>();

export const updateOf = (
  numeroProposta: string,
  { cpf, email, phone }: Pick<Proponent, 'cpf' | 'email' | 'phone'>,
  { hasAttorney, attorneyCPF }: Attorney,
): ProponentUpdate => ({
  numeroProposta,
  cpf: keepOnlyNumbers(cpf),
  cpfProcurador: hasAttorney ? keepOnlyNumbers(attorneyCPF) : '',
  email,
  telefone: keepOnlyNumbers(phone),
  possuiProcurador: hasAttorney,
});

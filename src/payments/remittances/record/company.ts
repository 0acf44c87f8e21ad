/*
 * Supplies the name and document of the account holder for display.
 */
import { useAnswer } from '@/core/query';
import { capitalizeWithExceptions, formatCnpj, formatCpf } from '@/core/text';
import { KovUser } from '@/core/user';
import { findOwnHolder } from '@/journeys/bank-account/own-account';

/** Undefined while loading. The batches don't depend on it. */
export function useCompany() {
  // Without this value the holder isn't requested.
  const enabled = KovUser.currentAccountPFFromPJ !== undefined;
  const { data } = useAnswer(findOwnHolder, undefined, { enabled });
  // An answer without a name counts as none, so callers need just one check.
  if (!data?.nomeTitular) return undefined;
  return { name: capitalizeWithExceptions(data.nomeTitular), document: documentLine(data.numeroCpfCnpj, data.pj) };
}

/**
 * If the kind of holder isn't given, it is taken for a company.
 */
const documentLine = (number: number | string = '', isCompany = true) =>
  isCompany ? `CNPJ ${formatCnpj(number)}` : `CPF ${formatCpf(number)}`;

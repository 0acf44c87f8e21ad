import { useAnswer } from '@/core/query';
import { StringUtil } from '@/core/text';
import { KovUser } from '@/core/user';
import { fetchClientData } from '@/journeys/bank-account/operations';

/** Finds the owner of the company's current account. */
function getUserDocument() {
  const { branch = '', number = '' } = KovUser.currentAccountPFFromPJ ?? {};
  return fetchClientData({ agencia: String(branch), contaSemDV: String(number) });
}

/** Undefined while loading. The batches don't depend on it. */
export function useCompany() {
  const enabled = KovUser.currentAccountPFFromPJ !== undefined;
  const { data } = useAnswer(getUserDocument, undefined, { enabled });
  if (!data?.nomeTitular) return undefined;
  return { name: StringUtil.captilizeWithExceptions(data.nomeTitular), document: documentLine(data.numeroCpfCnpj, data.pj) };
}

const documentLine = (number: number | string = '', isCompany = true) =>
  isCompany ? `CNPJ ${StringUtil.formatCNPJ(number)}` : `CPF ${StringUtil.formatCpf(number)}`;

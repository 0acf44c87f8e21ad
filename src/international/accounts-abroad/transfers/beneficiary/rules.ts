import type { Beneficiary } from '../draft';
import type { TransferDraft } from '../flow';
import { INTERNAL, kindOf } from '../kinds';

/** Above this amount in the account's currency, only saved beneficiaries are allowed. */
const LIMIT = 10_000;

export const goesOnlyToListed = ({ valorDebito = 0 }: TransferDraft) => valorDebito > LIMIT;

/** Identifies a beneficiary's account. */
export const accountKey = (beneficiary: Beneficiary): string => {
  const { textoIdentificadorBanco, textoAgenciaBeneficiario, textoContaBeneficiario, nomeBeneficiario } = beneficiary;
  return [textoIdentificadorBanco, textoAgenciaBeneficiario, textoContaBeneficiario, nomeBeneficiario].join('/');
};

export const isAmong = (saved: Beneficiary[], beneficiary: Beneficiary): boolean =>
  saved.some((each) => accountKey(each) === accountKey(beneficiary));

/** Transfers within the bank don't need a country. All others do. */
export const hasDestination = ({ beneficiario, ...draft }: TransferDraft) =>
  kindOf(draft) === INTERNAL || Boolean(beneficiario.textoSiglaPais || beneficiario.nomePaisBeneficiario);

/** The bank in Brazil can check branches that don't begin with a letter. */
export const canCheckBranch = (branch: string) => /^[^A-Z]/i.test(branch);

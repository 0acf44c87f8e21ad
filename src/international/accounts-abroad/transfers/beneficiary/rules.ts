import { Money } from '@/core/text';
import type { Beneficiary } from '../draft';
import type { TransferDraft } from '../flow';
import { INTERNAL, kindOf, TO_BRAZIL } from '../kinds';

/** Above this amount in the account's currency, only saved beneficiaries are allowed. */
const LIMIT = Money.of(10_000, '').cents;

export const goesOnlyToListed = ({ valorDebito = 0 }: TransferDraft) => Money.of(valorDebito, '').cents > LIMIT;

/** Identifies a beneficiary's account. */
export const accountKey = (beneficiary: Beneficiary): string => {
  const { textoIdentificadorBanco, textoAgenciaBeneficiario, textoContaBeneficiario, nomeBeneficiario } = beneficiary;
  return [textoIdentificadorBanco, textoAgenciaBeneficiario, textoContaBeneficiario, nomeBeneficiario].join('/');
};

export const findAmong = (saved: Beneficiary[], beneficiary: Beneficiary): Beneficiary | undefined =>
  saved.find((each) => accountKey(each) === accountKey(beneficiary));

/** Transfers within the bank don't need a country, and those to the bank in Brazil have one. For all others, it has to be known. */
export const hasDestination = ({ beneficiario, ...draft }: TransferDraft) =>
  [INTERNAL, TO_BRAZIL].includes(kindOf(draft)) || Boolean(beneficiario.textoSiglaPais || beneficiario.nomePaisBeneficiario);

/** A saved beneficiary may come with the name of the country and the bank's branch, which no longer apply to another country or bank. */
export function changedBeneficiary(before: Beneficiary = {}, changes: Beneficiary): Beneficiary {
  const replaces = (name: keyof Beneficiary) => name in changes && changes[name] !== before[name];
  return {
    ...before,
    ...(replaces('textoSiglaPais') && { nomePaisBeneficiario: undefined }),
    ...(replaces('textoIdentificadorBanco') && { textoAgenciaBeneficiario: undefined }),
    ...changes,
  };
}

/** The bank in Brazil can check branches that don't begin with a letter. */
export const canCheckBranch = (branch: string) => /^[^A-Z]/i.test(branch);

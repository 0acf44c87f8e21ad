import type { TransferDraft } from '../flow';
import { INTERNAL, kindOf } from '../kinds';

/** Beyond this, in the account's currency, money only goes to whom the bank has on its list. */
const LIMIT = 10_000;

export const goesOnlyToListed = ({ valorDebito = 0 }: TransferDraft) => valorDebito > LIMIT;

/** Inside the bank its unit says where the money goes. Everywhere else the bank asks for the country. */
export const hasDestination = ({ beneficiario, ...draft }: TransferDraft) =>
  kindOf(draft) === INTERNAL || Boolean(beneficiario.textoSiglaPais || beneficiario.nomePaisBeneficiario);

/** The branch at the bank in Brazil can be checked, unless it begins with a letter. */
export const canCheckBranch = (branch: string) => /^[^A-Z]/i.test(branch);

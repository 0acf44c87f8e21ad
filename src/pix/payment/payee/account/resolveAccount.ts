/*
 * Turns typed account details into a payee by finding the holder and joining it with the bank and
 * the account. The holder comes from the login, from this bank's client data or from the name
 * registered for a CPF or CNPJ. The first two sources go through `holderHere`, the third through
 * `registeredHolder`. If no name is found, both throw a `KovError`, so no payee is returned
 * without one.
 */
import { KovError } from '@/core/errors';
import { capitalizeWithExceptions, isCnpj, OWN_BANK, onlyDigits, withoutCheckDigit } from '@/core/text';
import { KovUser } from '@/core/user';
import { type AccountValues, isOwnBank } from '@/journeys/bank-account';
import { fetchClientData } from '@/journeys/bank-account/operations';
import { findOwnHolder } from '@/journeys/bank-account/own-account';
import { documentDigits } from '../../../shared/document';
import { PersonType } from '../../../shared/tables';
import { fetchClientName } from '../operations';
import type { Payee } from '../payee';

export const NO_ACCOUNT =
  'Não foi possível encontrar uma conta válida com estes dados. Confira se eles estão corretos e tente novamente.';

type Holder = Pick<Payee, 'name' | 'document' | 'person' | 'token'>;

/** Finds the recipient for an account that was typed. */
export async function resolveAccount(values: AccountValues): Promise<Payee> {
  // The empty default makes `registeredHolder` throw, so another person's account at another bank
  // can't be resolved without a document.
  const { banco, tipoConta, agencia, conta, sameOwnershipAccount, cnpjCpf = '' } = values;
  const isHere = isOwnBank(banco);
  // Only this bank can find an account's holder. If the customer sends money to their own account elsewhere, the holder is known
  // from the login.
  const holder = sameOwnershipAccount
    ? await holderHere(findOwnHolder())
    : isHere
      ? await holderHere(fetchClientData({ agencia: withoutCheckDigit(agencia), contaSemDV: withoutCheckDigit(conta) }))
      : await registeredHolder(cnpjCpf);
  // The branch loses its check digit only for accounts at this bank. The account number is passed
  // on as typed, although the search above leaves out its check digit.
  return {
    ...holder,
    bank: capitalizeWithExceptions(banco.texto),
    ispb: isHere ? OWN_BANK.ispb : banco.codigoISPB,
    account: { branch: isHere ? withoutCheckDigit(agencia) : agencia, number: conta, type: tipoConta },
  };
}

/**
 * Takes the running request rather than its result, so both lookups at this bank share the check
 * for a name. The holder has no `token`, unlike that of `registeredHolder`.
 */
async function holderHere(found: ReturnType<typeof findOwnHolder>): Promise<Holder> {
  const { nomeTitular, numeroCpfCnpj, pj } = await found;
  if (!nomeTitular) throw new KovError(NO_ACCOUNT);
  const person = pj ? PersonType.LEGAL_ENTITY : PersonType.NATURAL_PERSON;
  return { name: capitalizeWithExceptions(nomeTitular), document: documentDigits(numeroCpfCnpj, person), person };
}

/** Finds the name registered for a CPF or CNPJ. */
export async function registeredHolder(cpfCnpj: string, notFound = NO_ACCOUNT): Promise<Holder> {
  const document = onlyDigits(cpfCnpj);
  const person = isCnpj(document) ? PersonType.LEGAL_ENTITY : PersonType.NATURAL_PERSON;
  // Input without digits ends here, before a request is made.
  if (!document) throw new KovError(notFound);
  const query = { cpfCnpj: document, tipoPessoaConsultada: person, pjLogado: KovUser.isPJ() };
  const { nomeReceita, tokenPgr } = await fetchClientName(query);
  if (!nomeReceita) throw new KovError(notFound);
  return { name: capitalizeWithExceptions(nomeReceita), document, person, token: tokenPgr };
}

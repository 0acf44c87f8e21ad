import { capitalizeWithExceptions, isCnpj } from '@/core/text';
import { ACCOUNT_KINDS, kindByVariation } from '@/journeys/bank-account';
import { documentDigits, maskDocument } from '../../shared/document';
import { PersonType, REGISTER_PERSON_TEXT_BY_TYPE } from '../../shared/tables';
import type { DirectoryEntry } from './operations';

/** The recipient of a payment. */
export interface Payee {
  name: string;
  /** Digits of the CPF or CNPJ. For persons the bank may only send a masked one. */
  document?: string;
  /** Used if the digits aren't known. */
  maskedDocument?: string;
  person: PersonType;
  bank?: string;
  ispb?: string;
  /** In the directory's format. */
  key?: string;
  /** Only for payments without a key. */
  account?: PayeeAccount;
  /** The bank's token for the look-up. */
  token?: string;
}

interface PayeeAccount {
  branch: string;
  number: string;
  /** Current, savings or payment account, by the bank's codes. */
  type: string;
  /** Only for savings accounts. */
  variation?: string;
}

type Value = string | number | null | undefined;

export const textFrom = (value: Value) => (value === undefined || value === null || value === '' ? undefined : String(value));

/** Current accounts have no variation, for which servers may send 0. */
export function accountFrom(branch: Value, number: Value, type: Value, variation: Value): PayeeAccount {
  const ofSavings = Number(variation) > 0 ? String(variation) : undefined;
  return {
    branch: textFrom(branch) ?? '',
    number: textFrom(number) ?? '',
    type: textFrom(type) ?? kindByVariation(ofSavings),
    variation: ofSavings,
  };
}

/** The kind may be a text. Not every answer contains it, and then the length of the document decides. */
export function personFrom(kind?: number | string, document?: string | number): PersonType {
  const isCompany = kind === undefined ? isCnpj(String(document)) : Number(kind) === PersonType.LEGAL_ENTITY;
  return isCompany ? PersonType.LEGAL_ENTITY : PersonType.NATURAL_PERSON;
}

/** The owner of a key. Undefined if the key doesn't exist. For a previous recipient, `formerName` replaces a missing name. */
export function payeeOfKey(key: string | undefined, entry: DirectoryEntry, formerName?: string): Payee | undefined {
  const { nomeInstituicao, codigoInstituicao, cpfCnpjRecebedor, codigoTipoPessoa, tokenPgr } = entry;
  const name = entry.nomeTitular || formerName;
  const person = personFrom(codigoTipoPessoa, entry.cpfCnpjRecebedorMascarado ?? cpfCnpjRecebedor);
  const document = documentDigits(cpfCnpjRecebedor, person);
  // Without a document, a name is enough. Only 0 means that nobody owns the key.
  if (!document && (String(cpfCnpjRecebedor ?? '') !== '' || !name)) return undefined;
  return {
    name: capitalizeWithExceptions(name),
    document: document || undefined,
    maskedDocument: entry.cpfCnpjRecebedorMascarado,
    person,
    bank: capitalizeWithExceptions(nomeInstituicao) || undefined,
    ispb: codigoInstituicao,
    key,
    token: tokenPgr,
  };
}

/** "CPF •••.482.917-••" */
export function describeDocument({ person, document, maskedDocument }: Payee): string | undefined {
  const shown = document ? maskDocument(document) : maskedDocument;
  return shown && `${REGISTER_PERSON_TEXT_BY_TYPE[person]} ${shown}`;
}

/** "Agência 0318-9 · Conta 77120-4" */
export function describeAccount({ branch, number, type, variation }: PayeeAccount): string {
  const kind = type === ACCOUNT_KINDS.poupanca ? 'Poupança' : 'Conta';
  return [`Agência\u00a0${branch}`, `${kind}\u00a0${number}`, variation && `Variação\u00a0${variation}`]
    .filter(Boolean)
    .join(' · ');
}

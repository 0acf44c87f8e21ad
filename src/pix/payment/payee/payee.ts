import { StringUtil } from '@/core/text';
import { documentDigits, maskDocument } from '../../shared/document';
import { PersonType, REGISTER_PERSON_TEXT_BY_TYPE } from '../../shared/tables';
import type { DirectoryEntry } from './operations';

/** Whoever gets the money. */
export interface Payee {
  name: string;
  /** Digits of the CPF or CNPJ; of a person the bank may tell only the masked form. */
  document?: string;
  /** As shown when the digits aren't told. */
  maskedDocument?: string;
  person: PersonType;
  bank?: string;
  ispb?: string;
  /** In the directory's form. */
  key?: string;
  /** Typed account data, for a payment without a key. */
  account?: PayeeAccount;
  /** The bank's token of what it has looked up. */
  token?: string;
}

interface PayeeAccount {
  branch: string;
  number: string;
  /** Checking, savings or payment account, by the bank's codes. */
  type: string;
  /** Of a savings account. */
  variation?: string;
}

/** Whoever isn't called a company is a person. */
export const personFrom = (kind?: number): PersonType =>
  kind === PersonType.LEGAL_ENTITY ? PersonType.LEGAL_ENTITY : PersonType.NATURAL_PERSON;

/** Whom the directory has found for the key. Nobody, when the key belongs to nobody. */
export function payeeOfKey(key: string, entry: DirectoryEntry): Payee | undefined {
  const { nomeTitular, nomeInstituicao, codigoInstituicao, cpfCnpjRecebedor, codigoTipoPessoa, tokenPgr } = entry;
  const person = personFrom(codigoTipoPessoa);
  const document = documentDigits(cpfCnpjRecebedor, person);
  // An answer that leaves the document out may still name somebody.
  if (!document && (cpfCnpjRecebedor !== undefined || !nomeTitular)) return undefined;
  return {
    name: StringUtil.captilizeWithExceptions(nomeTitular),
    document: document || undefined,
    maskedDocument: entry.cpfCnpjRecebedorMascarado,
    person,
    bank: StringUtil.captilizeWithExceptions(nomeInstituicao) || undefined,
    ispb: codigoInstituicao === undefined ? undefined : String(codigoInstituicao),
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
export const describeAccount = ({ branch, number, variation }: PayeeAccount) =>
  [`Agência\u00a0${branch}`, `Conta\u00a0${number}`, variation && `Variação\u00a0${variation}`].filter(Boolean).join(' · ');

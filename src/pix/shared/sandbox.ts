import { DateUtil } from '@/core/date';
import type { Account, Bank } from '@/sandbox';
import { activeKey, activeKeysOf, directoryOf, nameOf } from '../keys/directory/sandbox';
import type { DirectoryEntry } from '../payment/payee/operations';
import { documentDigits, maskDocument } from './document';
import { PersonType } from './tables';

/** Somebody who can be paid, at this bank or at another one. */
export interface Person {
  name: string;
  /** Digits of the CPF or CNPJ. */
  document: string;
  bank: string;
  ispb: string;
  /** As the Pix directory holds them. */
  keys: string[];
  branch: string;
  number: string;
  /** Of a savings account. */
  variation?: string;
  /** At this bank. */
  account?: Account;
  /** Makes their payments end in another way than most do. */
  habit?: 'refused' | 'refused without a word' | 'analysed' | 'slow';
}

export const strangers: Person[] = [
  {
    name: 'PAULO MENEZES',
    document: '30448291789',
    bank: 'BANCO AURORA',
    ispb: '30718462',
    keys: ['30448291789', '+5561988123344', 'paulo@exemplo.com.br'],
    branch: '0318-9',
    number: '77120-4',
  },
  {
    name: 'MARIA APARECIDA DOS SANTOS CAVALCANTI DE ALBUQUERQUE FIGUEIREDO',
    document: '21835690424',
    bank: 'COOPERATIVA DE CRÉDITO DOS PRODUTORES DO VALE VERDE',
    ispb: '48120377',
    keys: ['21835690424', '7d9f0e3a-51c2-4b8e-9a64-2f1c0d7be915'],
    branch: '2201-4',
    number: '1008832-7',
  },
  // A CPF that could as well be a mobile number.
  {
    name: 'JOANA BRANDÃO',
    document: '61900009242',
    bank: 'BANCO AURORA',
    ispb: '30718462',
    keys: ['61900009242', 'joana@exemplo.com.br'],
    branch: '0318-9',
    number: '90215-5',
  },
  {
    name: 'MERCADO DA PRAÇA LTDA',
    document: '40721986000103',
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
    keys: ['40721986000103', 'caixa@mercadodapraca.com.br'],
    branch: '0007-2',
    number: '55010-8',
  },
  {
    name: 'RENATO RECUSA',
    document: '41790326869',
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
    keys: ['recusa@exemplo.com.br'],
    branch: '0007-2',
    number: '61000-1',
    habit: 'refused',
  },
  {
    name: 'NORMA SILENCIOSA',
    document: '53067184262',
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
    keys: ['silencio@exemplo.com.br'],
    branch: '0007-2',
    number: '61000-2',
    habit: 'refused without a word',
  },
  {
    name: 'ALICE ANÁLISE',
    document: '61294837591',
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
    keys: ['analise@exemplo.com.br'],
    branch: '0007-2',
    number: '61000-3',
    habit: 'analysed',
  },
  {
    name: 'DÉCIO DEMORA',
    document: '74301598693',
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
    keys: ['demora@exemplo.com.br'],
    branch: '0007-2',
    number: '61000-4',
    habit: 'slow',
  },
  // Has no key, and is paid into a savings account.
  {
    name: 'SÉRGIO POUPADOR',
    document: '52998224725',
    bank: 'BANCO AURORA',
    ispb: '30718462',
    keys: [],
    branch: '0318-9',
    number: '40551-0',
    variation: '51',
  },
];

export function asPerson(bank: Bank, account: Account): Person {
  const { owner, branch, number } = account;
  const keys = activeKeysOf(bank, owner).map(({ text }) => text);
  const name = owner.name.toUpperCase();
  return { name, document: owner.document, bank: 'KOVARA S.A.', ispb: '99999999', keys, branch, number, account };
}

export const everybody = (bank: Bank): Person[] =>
  [...new Set(Object.values(bank.customers))]
    .flatMap(({ accounts: [account] }) => (account?.currency === 'BRL' ? asPerson(bank, account) : []))
    .concat(strangers);

/** Whom the key leads to at this moment. */
export function personOfKey(bank: Bank, key = ''): Person | undefined {
  const text = key.toLowerCase();
  const own = activeKey(bank, text);
  if (own) return { ...asPerson(bank, own.account), name: nameOf(own) };
  const moved = directoryOf(bank).elsewhere.get(text);
  if (moved === undefined) return strangers.find(({ keys }) => keys.includes(text));
  return moved ? { ...moved, keys: [text], branch: '0318-9', number: '20417-3' } : undefined;
}

export const personOfDocument = (bank: Bank, document: string | number) =>
  everybody(bank).find((person) => person.document === documentDigits(document, kindOf(person)));

export const kindOf = ({ document }: Pick<Person, 'document'>) =>
  document.length === 14 ? PersonType.LEGAL_ENTITY : PersonType.NATURAL_PERSON;

/** As the Pix directory tells of them. */
export const directoryEntry = (person: Person): DirectoryEntry => ({
  nomeTitular: person.name,
  nomeInstituicao: person.bank,
  codigoInstituicao: person.ispb,
  // A number, as on the bank's own servers.
  cpfCnpjRecebedor: Number(person.document),
  cpfCnpjRecebedorMascarado: maskDocument(person.document),
  codigoTipoPessoa: kindOf(person),
  tokenPgr: crypto.randomUUID(),
});

export const REFUND_MARK = 'D';

/** An end-to-end identifier: its kind, the bank, the minute, and a rest that is never the same. */
export function newIdentifier({ clock }: Bank, isRefund = false) {
  const moment = DateUtil.format(clock.now(), 'YYYYMMDDHHmm');
  return `${isRefund ? REFUND_MARK : 'E'}99999999${moment}${crypto.randomUUID().replaceAll('-', '').slice(0, 11)}`;
}

/** Among the `Needs` of queries for a payee, consults and executions. */
export const leavesMciOut = { 'X-QOR-NAO-PREENCHER-ATO-MCI': '1' };
export { maskDocument } from './document';

import { formatCnpj, formatCpf, isCnpj, withCheckDigit } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import type { Bank } from '@/journeys/bank-account';
import { type Detail, fact } from '@/journeys/pages/fact';

export interface SellerAccount {
  agency: string;
  account: string;
  /** The holder's CPF or CNPJ. */
  document: string;
  bankCode: number;
  bankName: string;
}
export interface Seller extends SellerAccount {
  name: string;
}

/** The values of the form in `SellerFields`. */
export interface SellerForm {
  bank: Pick<Bank, 'valor' | 'texto'>;
  kovpickerAgency: string;
  kovpickerAccount?: string;
  kovpickerCpf?: string;
  kovpickerCnpj?: string;
}

/** Returns the account in the bank's format, or an error message. */
export function readSellerForm({ bank, ...form }: SellerForm): SellerAccount | string {
  const account = withCheckDigit(form.kovpickerAccount);
  const document = (form.kovpickerCpf || form.kovpickerCnpj || '').replace(/[^\dA-Z]/gi, '');
  if (!account.includes('-')) return 'Informe a conta do vendedor, com o dígito.';
  if (!document) return 'Informe o CPF ou o CNPJ do vendedor.';
  return { agency: form.kovpickerAgency, account, document, bankCode: Number(bank.valor), bankName: bank.texto };
}

/** The customer decides whether the account's holder is the seller. */
export const isRightSeller = (name: string, { bankName, agency, account }: SellerAccount) =>
  ask({
    title: `O vendedor é ${name}?`,
    text: `O pagamento irá para ${bankName}, agência ${agency}, conta ${account}.`,
    yes: 'Confirmar vendedor',
    no: 'Corrigir',
  });

export const bankOption = (code: number | string, texto: string): Bank => ({
  valor: String(code).padStart(3, '0'),
  texto,
  codigoISPB: '',
});

/** What the customer has entered so far. */
export interface SellerDraft {
  kind: string;
  bank?: Bank;
  /** Keyed by field name. */
  typed: Record<string, string | undefined>;
}

/** Fills the fields with a seller that the bank already knows. */
export function sellerDraftOf(seller?: SellerAccount): SellerDraft {
  if (!seller) return { kind: 'company', typed: {} };
  const [kind, field] = isCnpj(seller.document) ? ['company', 'kovpickerCnpj'] : ['person', 'kovpickerCpf'];
  const typed = { [field]: seller.document, kovpickerAgency: seller.agency, kovpickerAccount: seller.account };
  return { kind, typed, bank: bankOption(seller.bankCode, seller.bankName) };
}

export const sellerFacts = ({ name, document, bankName, agency, account }: Seller): Detail[] => [
  ...fact('Nome', name),
  ...(isCnpj(document) ? fact('CNPJ', formatCnpj(document)) : fact('CPF', formatCpf(document))),
  ...fact('Banco', bankName),
  ...fact('Agência', agency),
  ...fact('Conta', account),
];

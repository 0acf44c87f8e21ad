import { scopedStore } from '@/core/state';
import { StringUtil } from '@/core/text';
import type { Bank } from '@/journeys/bank-account';
import { getListBanks, getNameByCNPJ, getNameByCPF } from '../operations';
import type { Seller, SellerAccount } from '../records';

export interface SellerForm {
  bank: Pick<Bank, 'valor' | 'texto'>;
  kovpickerAgency: string;
  kovpickerAccount?: string;
  kovpickerCpf?: string;
  kovpickerCnpj?: string;
}

/** The account as the bank takes it, or what the customer must mend. */
export function readSellerForm({ bank, ...form }: SellerForm): SellerAccount | string {
  const account = StringUtil.adjustBranchOrAccountDigitVerifier(form.kovpickerAccount);
  const document = (form.kovpickerCpf || form.kovpickerCnpj || '').replace(/[^\dA-Z]/gi, '');
  if (!account.includes('-')) return 'Informe a conta do vendedor, com o dígito.';
  if (!document) return 'Informe o CPF ou o CNPJ do vendedor.';
  return { agency: form.kovpickerAgency, account, document, bankCode: Number(bank.valor), bankName: bank.texto };
}

const isCompany = (document: string) => document.length > 11;

export const findSellerName = (document: string) =>
  isCompany(document) ? getNameByCNPJ({ cnpj: document }) : getNameByCPF({ cpf: document });

const bankOption = (code: number | string, texto: string): Bank => ({
  valor: String(code).padStart(3, '0'),
  texto,
  codigoISPB: '',
});

interface SellerDraft {
  kind: string;
  bank?: Bank;
  /** By the names of the fields. */
  typed: Record<string, string | undefined>;
}
const useDrafts = scopedStore<Record<number, SellerDraft | undefined>>('session', () => ({}));

function draftOf(seller?: Seller): SellerDraft {
  if (!seller) return { kind: 'company', typed: {} };
  const [kind, field] = isCompany(seller.document) ? ['company', 'kovpickerCnpj'] : ['person', 'kovpickerCpf'];
  const typed = { [field]: seller.document, kovpickerAgency: seller.agency, kovpickerAccount: seller.account };
  return { kind, typed, bank: bankOption(seller.bankCode, seller.bankName) };
}

/** What the customer has typed for this proposal, also on an earlier visit; else the seller that the bank knows. */
export function useSellerDraft(proposalNumber: number, seller?: Seller) {
  const draft = useDrafts((all) => all[proposalNumber]) ?? draftOf(seller);
  const change = (changes: Partial<SellerDraft>) => useDrafts.setState({ [proposalNumber]: { ...draft, ...changes } });
  return { ...draft, change };
}

export const sellerBanks = {
  queryKey: ['banks', 'vehicles'],
  async queryFn() {
    const { list = [] } = await getListBanks();
    const opcoes = list.map(({ id, description }) => bankOption(id, description));
    return opcoes.length > 0 ? [{ titulo: 'Todos os bancos', opcoes }] : [];
  },
};

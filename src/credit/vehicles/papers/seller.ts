import { StringUtil } from '@/core/text';
import type { Bank } from '@/journeys/bank-account';
import { getListBanks, getNameByCNPJ, getNameByCPF } from '../operations';
import type { SellerAccount } from '../records';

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

export const isCompany = (document: string) => document.length > 11;

export const findSellerName = (document: string) =>
  isCompany(document) ? getNameByCNPJ({ cnpj: document }) : getNameByCPF({ cpf: document });

export const bankOption = (code: number | string, texto: string): Bank => ({
  valor: String(code).padStart(3, '0'),
  texto,
  codigoISPB: '',
});

export const sellerBanks = {
  queryKey: ['banks', 'vehicles'],
  async queryFn() {
    const { list = [] } = await getListBanks();
    const opcoes = list.map(({ id, description }) => bankOption(id, description));
    return opcoes.length > 0 ? [{ titulo: 'Todos os bancos', opcoes }] : [];
  },
};

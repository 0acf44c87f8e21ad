import { isCnpj } from '@/core/text';
import { createDrafts, useDraft } from '../../shared/drafts';
import { bankOption, type Seller, type SellerDraft, sellerDraftOf } from '../../shared/seller/seller';
import { getListBanks, getNameByCNPJ, getNameByCPF } from '../operations';

export const findSellerName = (document: string) =>
  isCnpj(document) ? getNameByCNPJ({ cnpj: document }) : getNameByCPF({ cpf: document });

const drafts = createDrafts<SellerDraft>();
export const useSellerDraft = (proposalNumber: number, seller?: Seller) =>
  useDraft(drafts, proposalNumber, sellerDraftOf(seller));

export async function findSellerBanks() {
  const { list = [] } = await getListBanks();
  const opcoes = list.map(({ id, description }) => bankOption(id, description));
  return opcoes.length > 0 ? [{ titulo: 'Todos os bancos', opcoes }] : [];
}

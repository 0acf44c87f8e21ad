import { scopedStore } from '@/core/state';
import { bankOption, isCompany, type Seller, type SellerDraft, sellerDraftOf } from '../../shared/seller/seller';
import { getListBanks, getNameByCNPJ, getNameByCPF } from '../operations';

export const findSellerName = (document: string) =>
  isCompany(document) ? getNameByCNPJ({ cnpj: document }) : getNameByCPF({ cpf: document });

const useDrafts = scopedStore<Record<number, SellerDraft | undefined>>('session', () => ({}));

/** What the customer has typed for this proposal, also on an earlier visit; else the seller that the bank knows. */
export function useSellerDraft(proposalNumber: number, seller?: Seller) {
  const draft = useDrafts((all) => all[proposalNumber]) ?? sellerDraftOf(seller);
  const change = (changes: Partial<SellerDraft>) => useDrafts.setState({ [proposalNumber]: { ...draft, ...changes } });
  return { draft, change };
}

export const sellerBanks = {
  queryKey: ['banks', 'vehicles'],
  async queryFn() {
    const { list = [] } = await getListBanks();
    const opcoes = list.map(({ id, description }) => bankOption(id, description));
    return opcoes.length > 0 ? [{ titulo: 'Todos os bancos', opcoes }] : [];
  },
};

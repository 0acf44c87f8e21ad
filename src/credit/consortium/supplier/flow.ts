import type { Navigation } from '@/core/navigation';
import { type Cents, Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import { type Seller, type SellerDraft, sellerDraftOf } from '../../shared/seller/seller';
import { buildNavigatorParams, setPrefixSegment } from '../navigation';
import type { AttachedFile } from './documents/attachments';
import { valueOfLetters } from './letters';
import type { Address, CreditLetter, PaymentMethod } from './records';

export interface Draft {
  purpose: PaymentMethod;
  letters: CreditLetter[];
  assetName: string;
  assetValue: Cents;
  /** The part that the customer pays the seller directly. */
  entrance: Cents;
  address?: Address;
  sellerDraft: SellerDraft;
  seller?: Seller;
  files: AttachedFile[];
  /** Proof of the part that the customer has paid directly. */
  receipts: AttachedFile[];
}

const MINUS_ONE_VALUE = -1;
export const municipalityOf = ({ address }: Draft) => address?.codigoMunicipio ?? MINUS_ONE_VALUE;

function tracking(draft: Draft) {
  const [letter] = draft.letters;
  const prefix = letter && setPrefixSegment({ textoTipoGrupoConsorcio: letter.textoTipoGrupo });
  return buildNavigatorParams({ municipalityCode: municipalityOf(draft), prefix });
}

export const supplierFlow = defineFlow<Draft>({
  steps: [
    { name: 'CreditLetterChoice' },
    { name: 'CreditLetterAssetValue' },
    { name: 'CreditLetterFormEntrance', dependsOn: ({ assetValue, letters }) => [assetValue, valueOfLetters(letters)] },
    { name: 'CreditLetterAddressSelection' },
    { name: 'CreditLetterAddressOutdated', applies: (draft) => municipalityOf(draft) === MINUS_ONE_VALUE },
    { name: 'CreditLetterSellerAccount' },
    { name: 'CreditLetterSendDocuments' },
    { name: 'CreditLetterSendTypeDocuments', applies: ({ entrance }) => entrance > 0 },
    { name: 'CreditLetterSummary' },
  ],
  tracking,
});

/** The part of the price that the letters of credit can't cover, which the customer has to pay. */
export const missingFor = ({ assetValue, letters }: Pick<Draft, 'assetValue' | 'letters'>) =>
  Money.max(0, Money.minus(assetValue, valueOfLetters(letters)));

/** Starts with the data of a payment that the customer didn't finish earlier in this login. */
export function beginPayment(purpose: PaymentMethod, navigation: Navigation) {
  const isLeft = (draft: Draft, isOpen: boolean) => !isOpen && draft.purpose.codigoTipoPagamento === purpose.codigoTipoPagamento;
  if (supplierFlow.continue(isLeft, { purpose }, navigation)) return;
  const empty: Omit<Draft, 'purpose'> = {
    letters: [],
    assetName: '',
    assetValue: 0,
    entrance: 0,
    sellerDraft: sellerDraftOf(),
    files: [],
    receipts: [],
  };
  supplierFlow.begin({ ...empty, purpose }, navigation);
}

/** Call this once the bank has received the payment, so that its draft isn't offered again. */
export const forgetPayment = (id: string) => supplierFlow.drafts.setState({ [id]: undefined });

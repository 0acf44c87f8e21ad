/*
 * Takes a seller's account details and turns them into a confirmed destination. Submitting follows
 * a fixed order: read the form, look up the account holder, settle the payment form, then call
 * onConfirm. Any of the first three can end it, which leaves the form open. The entered text lives
 * with the caller, through seller and onSeller, not in this component.
 */
import { Button } from '@/design-system/components/press/Button';
import { choose } from '@/journeys/asking/choose';
import { alertError, run } from '@/journeys/task/run';
import { SellerFields } from '../../shared/seller/SellerFields';
import { readSellerForm, type SellerDraft, type SellerForm, sellerDraftOf } from '../../shared/seller/seller';
import { formatNumberWithDigit, readAccount } from '../accounts';
import { ReleasePage } from '../ReleasePage';
import type { AllowedRecipientType, CreditDestination } from '../records';
import { definirFormaMovimentacaoContaMutuario } from '../request/recipients';
import type { RecipientProps } from './BorrowerAccount';
import { findHolder } from './findHolder';

/**
 * A destination without an account number yields undefined, so sellerDraftOf gets no earlier
 * seller to start from.
 */
const sellerOf = (destination: CreditDestination) =>
  destination.numeroContaCredito
    ? {
        agency: destination.codigoAgenciaCredito,
        account: formatNumberWithDigit(destination.numeroContaCredito, destination.digitoVerificadorContaCredito),
        document: destination.numeroIdentificadorBeneficiarioCredito,
        bankCode: destination.codigoInstituicaoFinanceiraCredito,
        bankName: destination.nomeInstituicaoFinanceiraCredito ?? '',
      }
    : undefined;

/** Only the bank's own names tell how it pays a seller, so the customer chooses if there are several ways. */
async function chooseForm({ formasMovimentacaoPermitidas: forms }: AllowedRecipientType): Promise<number | undefined> {
  // A single form needs no question; its code is returned at once.
  if (forms.length === 1) return forms[0].codigoFormaMovimentacaoPermitido;
  return choose({
    title: 'Como o vendedor vai receber?',
    options: forms.map((form) => ({
      label: form.textoDescricaoFormaMovimentacao,
      value: form.codigoFormaMovimentacaoPermitido,
    })),
  });
}

interface Props extends RecipientProps {
  /** What has been entered so far. */
  seller?: SellerDraft;
  /**
   * Receives the whole merged draft, not just the changed fields.
   */
  onSeller(seller: SellerDraft): void;
}

/** Sellers are paid directly by the bank, not by the farmer. */
export function OtherRecipient({ type, destination, hasChanges, onConfirm, onSeller, ...props }: Props) {
  // Used until the caller passes a draft back. The first edit is merged over it, so the other
  // fields keep the values taken from destination.
  const { seller = sellerDraftOf(sellerOf(destination)) } = props;

  async function submit(form: SellerForm) {
    const typed = readSellerForm(form);
    // A string from readSellerForm is an error message to show; anything else is the parsed form.
    if (typeof typed === 'string') return alertError(typed);
    const account = readAccount(typed.bankCode, typed.agency, typed.account);
    const holder = await run(() => findHolder(account, typed.document));
    // The holder is looked up first, so the customer isn't asked how to pay into an account that
    // wasn't confirmed.
    const code = holder && (await chooseForm(type));
    // Undefined both when the lookup gave no holder and when no payment form was chosen.
    if (code === undefined) return;
    const paid = definirFormaMovimentacaoContaMutuario(destination, type, code);
    // Later entries win: the holder's data replaces what paid carries over, and also the typed
    // bank name if it includes one.
    onConfirm({ ...paid, nomeInstituicaoFinanceiraCredito: typed.bankName, ...holder });
  }

  return (
    <ReleasePage
      hasChanges={hasChanges}
      title="Quem vai receber?"
      text="A conta precisa estar no nome de quem recebe."
      onSubmit={(values) => void submit(values as unknown as SellerForm)}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <SellerFields draft={seller} onChange={(changes) => onSeller({ ...seller, ...changes })} />
    </ReleasePage>
  );
}

/*
 * Asks who receives the credit, through one of two forms: the borrower's own account or another
 * recipient. The destination being edited comes from the draft, and its type is looked up among
 * those of the enterprise at the current place. Both forms confirm through the same callback,
 * which opens the amount screen.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { useDestination } from '../flow';
import type { CreditDestination } from '../records';
import { enterpriseAt } from '../request/place';
import { isBorrower, recipientTypeOf } from '../request/recipients';
import { BorrowerAccount } from './BorrowerAccount';
import { OtherRecipient } from './OtherRecipient';

/** The recipient of the credit, and their account. */
export default function SelectionOfDestinationCreditScreen(props: FlowProps) {
  const { draft, operation, place, destination, change, goTo } = useDestination(props);
  const type = recipientTypeOf(enterpriseAt(operation, place), destination);

  // Passes the confirmed destination on as a change to the draft; the loan itself isn't touched
  // here.
  const confirmarSelecaoDestinatarioCredito = (destinacaoEmEdicao: CreditDestination) =>
    goTo('DetailsOfCreditDestinationScreen', { destinacaoEmEdicao });

  const form = { type, destination, hasChanges: draft.hasChanges, onConfirm: confirmarSelecaoDestinatarioCredito };
  return isBorrower(type) ? (
    <BorrowerAccount {...form} linked={draft.borrower} />
  ) : (
    <OtherRecipient {...form} seller={draft.seller} onSeller={(seller) => change({ seller })} />
  );
}

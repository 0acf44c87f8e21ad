/*
 * Opens the receipt screen with the bank's text on a proposal or contract. For a contract the text
 * is first loaded by its number and joined into one string; for a proposal the caller already has
 * it.
 */
import type { Navigation } from '@/core/navigation';
import { goHome } from '@/journeys/flow/goHome';
import { run } from '@/journeys/task/run';
import { trackingOf } from '../shared/events';
import { listContractingTexts, type ReceiptTexts } from './operations';

/**
 * An entry without text still yields an empty line, and a missing list yields an empty string.
 */
export const listedText = ({ listaTextoComprovante = [] }: ReceiptTexts) =>
  listaTextoComprovante.map(({ textoComprovante }) => textoComprovante ?? '').join('\n');

/** Shows the state of a proposal that the bank is still processing. */
export const followProposal = (receiptContent: string, codeLine: number | undefined, navigation: Navigation) =>
  navigation.navigate('ReceiptGeneric', {
    title: 'Acompanhe sua proposta',
    buttonLabel: 'COMPARTILHAR',
    hasSecondButton: true,
    secondButtonLabel: 'IR PARA O INÍCIO',
    actionSecondButton: goHome,
    receiptContent,
    ...trackingOf(codeLine),
  });

export async function followContract(numeroContratoOperacao: string, codeLine: number, navigation: Navigation) {
  const texts = await run(() => listContractingTexts({ numeroContratoOperacao }));
  // Without an answer the customer stays where they are. An answer with no lines still opens the
  // screen, which then says that the receipt isn't available yet.
  if (texts) followProposal(listedText(texts), codeLine, navigation);
}

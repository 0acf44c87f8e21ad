import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { type AssistanceDocument, withDocument } from '../documents';
import { assistanceFlow } from '../flow';
import { FIRST } from './papers';

/** The document whose date and value are being entered, for the two screens that ask for these. */
export function useDescribed(props: FlowProps) {
  const { draft, change, goTo, show } = useFlow(assistanceFlow, props);
  const document = draft.documentInfo;
  if (!document) throw new Error(`${props.route.name} was opened without a document`);
  return {
    show,
    draft,
    document,
    change: (changes: Partial<AssistanceDocument>) => change({ documentInfo: { ...document, ...changes } }),
    /** Adds it to the request's documents, and returns to the screen where it was added. */
    keep(changes?: Partial<AssistanceDocument>) {
      const described = { ...document, ...changes };
      if (described.id === FIRST) goTo('SetFirstDocument', { firstDocument: described });
      else goTo('SendPaymentReceipt', { receipts: withDocument(draft.receipts, described) });
    },
  };
}

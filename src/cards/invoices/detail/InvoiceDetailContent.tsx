/*
 * Loads the summary and the entries of one invoice as two independent requests and hands whatever
 * arrived to InvoiceEntries. As long as one request is still loading, or when neither brought
 * data, a Loaded without data stands in for the page. Opening a purchase and paying are prepared
 * here as callbacks, so the entries component needs no navigation.
 */
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { useAnswer } from '@/core/query';
import { useCanOpen } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { useCards } from '../../store';
import { type Bill, keyOfBill, type Transaction } from '../model';
import { type BillEntries, requestBillTransactions } from '../model/operations';
import { useSummary } from '../model/queries';
import { createSections } from '../model/sections';
import { openPaymentBillOptions } from '../payment/ways';
import type { EntryLook } from './entry-looks';
import { InvoiceEntries } from './InvoiceEntries';

const nothing = () => null;

/** Summary and entries are separate requests, and each can fail on its own. Both must have finished before anything is shown. */
export function InvoiceDetailContent({ bill, look, navigation }: { bill: Bill; look: EntryLook; navigation: Navigation }) {
  const key = keyOfBill(bill);
  const summary = useSummary(bill);
  const { data: { cards } = {} } = useCards();
  // Sections depend on the cards as well as the entries. `cards` is undefined until the store has
  // data, and createSections is then called without them.
  const select = (entries: BillEntries) => createSections(entries, bill, cards);
  const sections = useAnswer(requestBillTransactions, key, { select });
  const hasDetails = useCanOpen('PurchaseDetails');
  const { numeroContaCartao, dataVencimentoFatura, nomeModalidade: cardModality } = bill;
  const openPurchase = (data: Transaction) =>
    void open(screenRecord('PurchaseDetails', { data, numeroContaCartao, dataVencimentoFatura, cardModality }), navigation);

  // One success is enough to go on: with a summary but no entries, the page appears and
  // `failures.sections` fills the gap.
  if (summary.isLoading || sections.isLoading || (!summary.data && !sections.data)) {
    // The error is set when both requests have failed. If one has failed while the other is still
    // loading, it stays empty, so no failure is announced too early.
    const error = sections.error && summary.error;
    const refetch = () => Promise.all([summary.refetch(), sections.refetch()]);
    return <Loaded query={{ data: undefined, error, refetch }}>{nothing}</Loaded>;
  }
  return (
    <InvoiceEntries
      bill={bill}
      summary={summary.data}
      sections={sections.data}
      failures={{
        summary: <Loaded query={summary}>{nothing}</Loaded>,
        sections: <Loaded query={sections}>{nothing}</Loaded>,
      }}
      look={look}
      onOpen={hasDetails ? openPurchase : undefined}
      onPay={(totals) => void openPaymentBillOptions({ bill, summary: totals }, navigation)}
    />
  );
}

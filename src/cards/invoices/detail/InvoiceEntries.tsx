/*
 * Lays out one invoice as a list of entries, with the summary, notes and download button in the
 * list's header and the pay button in a footer below it. Missing data means a failed request here,
 * since the parent waits for both. Each half is then replaced by its own failure, and the actions
 * that depend on the summary disappear with it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { renewAnswers } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { createStyles, useStyles } from '@/design-system/theme';
import { type CardSection, SectionCards } from '@/journeys/lists/SectionCards';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { aboutBill, type Bill, type BillSummary, showPayButton, type Transaction } from '../model';
import type { EntryRow } from '../model/sections';
import { showDownloadButton } from './billOptions';
import type { EntryLook } from './entry-looks';
import { InvoiceSummary } from './InvoiceSummary';
import { shareBill } from './shareBill';

interface Props {
  bill: Bill;
  summary?: BillSummary;
  sections?: CardSection<EntryRow>[];
  /** Shown in place of the part that couldn't be loaded. */
  failures?: { summary?: ReactNode; sections?: ReactNode };
  look: EntryLook;
  /**
   * Left out when the purchase screen can't be opened. A row gets a press handler if this exists
   * and its entry has a purchase.
   */
  onOpen?(purchase: Transaction): void;
  /**
   * Receives the summary that is on display, so payment starts from the same amounts the customer
   * has just read.
   */
  onPay(summary: BillSummary): void;
}

/** One invoice with its summary, its entries and its actions. */
export function InvoiceEntries({ bill, summary, sections, failures, look: { Heading, Row }, onOpen, onPay }: Props) {
  const styles = useStyles(InvoiceEntriesStyles);
  // The failure of the entries goes into the header because the list itself is empty then, and the
  // header is still drawn.
  const header = (
    <View style={styles.header}>
      {summary ? <InvoiceSummary bill={bill} summary={summary} /> : failures?.summary}
      <WaitingNote about={aboutBill(bill)} />
      {summary && showDownloadButton(bill) && (
        <Button label="BAIXAR FATURA" kind="secondary" onPress={() => void shareBill(bill)} />
      )}
      {!sections && failures?.sections}
    </View>
  );
  // With `sections` undefined, `empty` is null: a failed request must not read as an invoice
  // without purchases. An empty array, on the other hand, does show the text about an empty
  // invoice.
  return (
    <>
      <SectionCards
        empty={
          sections
            ? { iconName: 'credit-card', title: 'Nada nesta fatura', text: 'As compras aparecem aqui assim que você as faz.' }
            : null
        }
        sections={sections ?? []}
        header={header}
        keyExtractor={({ key }) => key}
        onRefresh={renewAnswers}
        renderHeading={Heading && (({ title }) => (title ? <Heading title={title} /> : <View style={styles.header} />))}
        renderRow={({ entry, purchase }) => (
          <Row entry={entry} purchase={purchase} onPress={purchase && onOpen && (() => onOpen(purchase))} />
        )}
      />
      {summary && showPayButton(bill, summary) && (
        <View style={styles.footer}>
          <Button label="PAGAR FATURA" onPress={() => onPay(summary)} />
        </View>
      )}
    </>
  );
}

const InvoiceEntriesStyles = createStyles((tokens) => ({
  header: { paddingTop: tokens.SizeSpaceRegular, gap: tokens.SizeSpaceSemiregular },
  footer: { paddingHorizontal: tokens.SizeSpaceRegular, paddingVertical: tokens.SizeSpaceSemiregular },
}));

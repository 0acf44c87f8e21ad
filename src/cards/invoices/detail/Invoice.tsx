/*
 * Shows the invoices of one card account at a time, month by month, with the entries of the
 * selected one. The invoice list and the cards load separately; the account, its periods and the
 * selected invoice are worked out from them on each render. What the customer picks is kept in
 * chosen, which takes precedence over the route. Content then loads the detail of the selected
 * invoice and leads on to receipts and payment.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { type Navigation, type ScreenProps, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { optional, useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { createStyles, useStyles } from '@/design-system/theme';
import { choose } from '@/journeys/asking/choose';
import { useCanOpen } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { entryOf } from '../../options';
import { type CardParams, findCard, loadCards, useCards, useEndings } from '../../store';
import { type Bill, sortedModality } from '../model';
import { hasPaymentIndicator, periodsOfMonths, selectedIndex } from '../model/periods';
import { loadDetail, useInvoiceList } from '../model/queries';
import { createSections } from '../model/sections';
import { overviews } from '../options';
import { openPaymentBillOptions } from '../payment/ways';
import { billOptions } from './billOptions';
import { asCells } from './entry-looks';
import { InvoiceEntries } from './InvoiceEntries';
import { InvoiceMonths, InvoicesScreenFrame } from './InvoicesScreenFrame';

/**
 * The newer invoice screen, with the invoices of all card accounts. It starts with the account in the route's parameters, or the
 * first one.
 */
export default function Invoice({ navigation, route: { params } }: ScreenProps<CardParams>) {
  const styles = useStyles(InvoiceStyles);
  const list = useInvoiceList();
  const cards = useCards();
  const endingOf = useEndings();
  // Becomes NaN if the route names no account and no card is found, and then matches none of the
  // accounts.
  const named = Number(params.cardAccountNumber ?? findCard(cards.data?.cards ?? [], params)?.numeroContaCartao);
  // Finding the account by the card's last digits needs the list of cards.
  const data = params.finalCartao && cards.isLoading ? undefined : list.data;
  const { meses = [], invoicePaymentIndicators } = data ?? {};
  const all = meses.flatMap(({ faturasMes = [] }) => faturasMes);
  // Keeps one entry per account, however many months it has invoices in.
  const accounts = new Map(all.map((each) => [each.numeroContaCartao, each.nomeModalidade]));
  const [chosen, setChosen] = useState<{ account?: number; due?: string }>({});
  // The customer's choice comes first, then the route's account if it has invoices, then the
  // lowest account number. Without any accounts Math.min gives Infinity, which stands for no real
  // account.
  const account = chosen.account ?? (accounts.has(named) ? named : Math.min(...accounts.keys()));
  const periods = periodsOfMonths(meses, account);
  const index = selectedIndex(periods, chosen.due);
  // There may be no invoice yet, while data is loading or if the account has none, so what follows
  // must allow for undefined.
  const bill = periods[index]?.fatura;
  // Once this invoice is paid, another one would come first, but the customer should keep seeing this one.
  if (bill && chosen.due === undefined) setChosen({ account, due: bill.dataVencimentoFatura });

  async function chooseAccount() {
    // sortedModality expects objects with nomeModalidade in faturas, so the accounts are wrapped
    // that way and carry their number along as value.
    const named = [...accounts].map(([value, nomeModalidade]) => ({ value, nomeModalidade }));
    const options = sortedModality({ faturas: named }).faturas.map(({ value, nomeModalidade: label }) => ({
      value,
      label,
      description: endingOf(value),
      iconName: 'credit-card',
    }));
    const picked = await choose({ title: 'Faturas de qual cartão?', options });
    // Leaves out the due date on purpose: a date from the former account would not fit, so
    // selectedIndex picks anew and the render then keeps that invoice. Closing the choice without
    // picking changes nothing.
    if (picked !== undefined) setChosen({ account: picked });
  }

  const card = findCard(cards.data?.cards ?? [], { cardAccountNumber: account });
  const entries = card ? overviews.map((option) => entryOf(option, card)) : [];
  // Stays undefined until there is an invoice. The options of the invoice come before those of the
  // card.
  const options = bill && [
    ...billOptions(bill, navigation),
    ...entries.map(({ label, iconName, target }) => ({ title: label, icon: iconName, onPress: () => target(navigation) })),
  ];

  // Loaded gets data and not list.data, so it also waits for the cards when the route names only
  // the last digits. The keys give each account its own InvoiceMonths and each due date its own
  // Content, so no state passes from one invoice to another.
  return (
    <InvoicesScreenFrame options={options}>
      {accounts.size > 1 && (
        <View style={styles.account}>
          <NavigationLine
            prefixIconProps={{ name: 'credit-card' }}
            label={bill?.nomeModalidade}
            description={endingOf(account)}
            value="Trocar"
            onPress={() => void chooseAccount()}
          />
        </View>
      )}
      <Loaded query={{ data, error: list.error, refetch: list.refetch }}>
        {() => (
          <InvoiceMonths
            key={account}
            periods={periods}
            index={index}
            onSelect={(each) => setChosen({ account, due: each.dataVencimentoFatura })}
          >
            {bill && (
              <Content
                key={chosen.due}
                bill={bill}
                isUnderWay={hasPaymentIndicator(bill, invoicePaymentIndicators)}
                navigation={navigation}
              />
            )}
          </InvoiceMonths>
        )}
      </Loaded>
    </InvoicesScreenFrame>
  );
}

/**
 * The detail is required, but the cards are optional: without them the sections are still built,
 * with undefined in their place.
 */
async function loadContent(bill: Bill) {
  const { summary, entries } = await loadDetail(bill);
  const known = await optional(loadCards());
  return { summary, sections: createSections(entries, bill, known?.cards) };
}

/**
 * Loads the detail of the one invoice it is given and reports a failure in an alert as well.
 */
function Content({ bill, isUnderWay, navigation }: { bill: Bill; isUnderWay: boolean; navigation: Navigation }) {
  const detail = useAnswer(loadContent, bill);
  useErrorAlert(detail.error, { title: 'Erro ao detalhar a fatura' });
  // Where the receipt screen can't be opened, onOpen is left undefined instead of leading nowhere.
  const hasReceipts = useCanOpen('Receit');
  return (
    <Loaded query={detail}>
      {(loaded) => (
        <InvoiceEntries
          {...loaded}
          bill={bill}
          look={asCells}
          onOpen={hasReceipts ? (invoice) => void open(screenRecord('Receit', { invoice }), navigation) : undefined}
          onPay={(summary) => void openPaymentBillOptions({ bill, summary, isUnderWay, isNewer: true }, navigation)}
        />
      )}
    </Loaded>
  );
}

const InvoiceStyles = createStyles((tokens) => ({ account: { paddingHorizontal: tokens.SizeSpaceRegular } }));

import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Loaded } from '@/journeys/pages/Loaded';
import type { BillPeriod } from '../model';
import { periodsOfAccount, selectedIndex } from '../model/periods';
import { usePeriods } from '../model/queries';
import { billOptions } from './billOptions';
import { asRows, asTable } from './entry-looks';
import { InvoiceDetailContent } from './InvoiceDetailContent';
import { InvoiceMonths, InvoicesScreenFrame } from './InvoicesScreenFrame';

interface Params {
  /** Defaults to the first account that has invoices, by its number. The bank may list them in another order each time. */
  cardAccountNumber?: string | number;
  /** The due date of the invoice to show first. */
  dataVencimentoFatura?: string;
  /** Passed by screens that have already loaded the account's invoices. */
  periodosFatura?: BillPeriod[];
}

/** The invoices of one card account, by month. The route "BillsDetail" shows the entries as a table. */
export default function InvoiceDetail({ navigation, route }: ScreenProps<Params>) {
  const { cardAccountNumber, dataVencimentoFatura, periodosFatura } = route.params;
  const query = usePeriods();
  const data = periodosFatura?.length ? periodosFatura : query.data;
  const accounts = data?.flatMap(({ faturas = [] }) => faturas.map((bill) => bill.numeroContaCartao)) ?? [];
  const account = Number(cardAccountNumber ?? Math.min(...accounts));
  const periods = periodsOfAccount(data ?? [], account);
  const [due, setDue] = useState(dataVencimentoFatura);
  const index = selectedIndex(periods, due);
  const bill = periods[index]?.fatura;
  // Once this invoice is paid, the bank marks another one, but the customer should keep seeing this one.
  if (bill && !due) setDue(bill.dataVencimentoFatura);

  return (
    <InvoicesScreenFrame options={bill && billOptions(bill, navigation)}>
      <Loaded query={{ data, error: query.error, refetch: query.refetch }}>
        {() => (
          <InvoiceMonths periods={periods} index={index} onSelect={(chosen) => setDue(chosen.dataVencimentoFatura)}>
            {bill && (
              <InvoiceDetailContent
                key={due}
                bill={bill}
                look={route.name === 'BillsDetail' ? asTable : asRows}
                navigation={navigation}
              />
            )}
          </InvoiceMonths>
        )}
      </Loaded>
    </InvoicesScreenFrame>
  );
}

import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { Loaded } from '@/journeys/pages/Loaded';
import type { BillPeriod } from '../model';
import { periodsOfAccount, selectedIndex } from '../model/periods';
import { usePeriods } from '../model/queries';
import { billOptions } from './billOptions';
import { asRows, asTable } from './entry-looks';
import { InvoiceDetailContent } from './InvoiceDetailContent';
import { InvoiceMonths, InvoicesScreenFrame } from './InvoicesScreenFrame';

interface Params {
  /** Absent: the first account that has invoices. */
  cardAccountNumber?: string | number;
  /** Of the invoice to show first. */
  dataVencimentoFatura?: string;
  /** From a caller that holds the account's periods already. */
  periodosFatura?: BillPeriod[];
}

/** The invoices of one card account, month by month. As "BillsDetail" it lists the entries in a table. */
export default function InvoiceDetail({
  navigation,
  route,
}: {
  navigation: Navigation;
  route: { name: string; params?: Params };
}) {
  const { cardAccountNumber, dataVencimentoFatura, periodosFatura } = route.params ?? {};
  const query = usePeriods();
  const data = periodosFatura?.length ? periodosFatura : query.data;
  const account = Number(cardAccountNumber ?? data?.flatMap(({ faturas = [] }) => faturas)[0]?.numeroContaCartao);
  const periods = periodsOfAccount(data ?? [], account);
  const [due, setDue] = useState(dataVencimentoFatura);
  const index = selectedIndex(periods, due);
  const bill = periods[index]?.fatura;
  // Once it is paid the bank marks another period, but the customer stays with this one.
  if (bill && !due) setDue(bill.dataVencimentoFatura);

  return (
    <InvoicesScreenFrame options={bill && billOptions(bill, navigation)}>
      <Loaded isList query={{ data, error: query.error, refetch: query.refetch }}>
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

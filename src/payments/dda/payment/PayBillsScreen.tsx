/*
 * Lets the customer check prices, choose the account and the day, and then pay the selected slips
 * together. The bills come from the route; they and `when` determine the price query, whose answer
 * feeds the total, the rows and the button. The account isn't part of that query, so changing it
 * doesn't ask for prices again. Pressing the button hands the priced slips and the account to
 * `payBills`, along with the navigation.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { onlyCurrent, useAnswer } from '@/core/query';
import { inReais, writeMoney } from '@/core/text';
import { today } from '@/design-system/calendar/months';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { useReais } from '@/journeys/amounts/amounts';
import { useScreenAhead } from '@/journeys/flow/useScreenAhead';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { actionOf } from '@/journeys/movement/movement';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { currentSource, type PaymentSource, SourceLine, useDayInTime, useSources } from '@/journeys/source';
import { priceOf } from '../../bills/company/handOver';
import { priceFacts } from '../../bills/shared/facts';
import type { Bill } from '../bills/operations';
import { startAnew } from '../shared/queries';
import { DdaTexts } from '../shared/texts';
import { countSlips } from '../shared/words';
import { billPaymentOf, fetchPaymentData, type PaymentData, totalOf, type When } from './data';
import { payBills } from './pay';
import { ON_CHOSEN_DAY, WhenLine } from './WhenLine';

/** The selected slips with their price on the chosen date, and the account that pays. */
export default function PayBillsScreen({ navigation, route }: ScreenProps<{ bills: Bill[] }>) {
  const { bills } = route.params;
  useScreenAhead('PayBillsResult');
  const reais = useReais();
  const sources = useSources();
  const [chosen, choose] = useState<PaymentSource>();
  // `chosen` stays undefined until the customer picks an account. `source` is the one to use: it
  // is shown, supplies the balance and goes to `payBills`.
  const source = currentSource(sources, chosen);
  // Starts with all slips on today's date. Each change to this object changes the query's
  // argument, as the bank's price can depend on the day.
  const [when, setWhen] = useState<When>({ scheduleType: ON_CHOSEN_DAY, selectedDate: today() });
  // The callback moves only the date to today and keeps the schedule type, so a choice of the best
  // date survives it.
  useDayInTime(DateUtil.format(when.selectedDate), () => setWhen({ ...when, selectedDate: today() }));

  // `slips` is undefined without an answer. The footer then has no button, so a payment can't
  // start without prices, and the title shows a placeholder.
  const query = onlyCurrent(useAnswer(fetchPaymentData, { bills, when }));
  const { data: slips } = query;

  // The sum is in cents, as `totalOf` returns it, while the rows below pass their amounts in reais
  // to `inReais`.
  const total = slips && writeMoney(totalOf(slips));
  return (
    <ScreenContainer
      header={`Pagar ${countSlips(bills.length)}`}
      footer={slips && <Button label={actionOf(billPaymentOf(slips))} onPress={() => void payBills(slips, source, navigation)} />}
    >
      <Title size="display">{total ?? 'R$ …'}</Title>
      <CardRows>
        <SourceLine label={DdaTexts.SELECT_PAYMENT_FORM_TEXT} sources={sources} chosen={source} onChange={choose} />
        {source.funds && (
          <SimpleLine label="Saldo disponível" prefixIconProps={{ name: 'coins' }} value={reais(source.funds.shown)} />
        )}
        <WhenLine when={when} onChange={setWhen} />
      </CardRows>
      <Loaded
        query={query}
        isPart
        alert={{ title: DdaTexts.GENERIC_ERROR_TITLE_FETCH_PAYMENT_INFO, leave: () => startAnew(navigation) }}
      >
        {(loaded) => (
          <CardRows title="Boletos">
            {loaded.map((slip) => (
              <PricedRow key={slip.codigoBarra} slip={slip} />
            ))}
          </CardRows>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * Each slip shows its own date, since with the best date they can differ. The price facts explain
 * how the amount differs from a plain slip, and the guarantor's line has text only if there is
 * one.
 */
function PricedRow({ slip }: { slip: PaymentData }) {
  return (
    <RecordRow
      title={slip.nomeCedente}
      amount={inReais(slip.valorPagamento)}
      lines={[
        [DdaTexts.PAYMENT_DATE_TEXT, slip.dataPagamento],
        ...priceFacts(priceOf(slip.price)).map(({ label, value }): [string, string] => [label, value]),
        [slip.nomeAvalista && `Avalista: ${slip.nomeAvalista}`],
      ]}
    />
  );
}

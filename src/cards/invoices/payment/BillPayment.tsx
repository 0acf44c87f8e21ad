/*
 * Lets the customer choose the amount and day of a debit from the account. The chosen kind of
 * amount lives in this screen, while amount and day go into the draft of the debit flow, which the
 * later steps read. On submit, the draft is checked for unusual choices, each of which the
 * customer has to accept before the flow moves on. The totals offered already leave out what is
 * paid or scheduled.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/date';
import { type Cents, writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { ask } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { bankDay, hasPassed } from '@/journeys/source/bankDay';
import { DayLine } from '@/journeys/source/DayLine';
import { useDayInTime } from '@/journeys/source/useDayInTime';
import { useSources } from '@/journeys/source/useSources';
import { InvoicePaymentAmount } from '../../codes';
import { aboutBill, formatDate, isClosed } from '../model';
import { translate } from '../model/texts';
import { debitFlow, openTotals, warningsOf } from './draft';
import { InvoiceAmount } from './InvoiceAmount';

const { TOTAL, MINIMUM, OTHER } = InvoicePaymentAmount;
const KEY = 'invoices.invoiceDetails.payment.accountDebit';
/**
 * Maps each warning to the middle part of its text keys. For example, belowMinimum gives
 * "bottomSheet", and with the prefix and "Title" that is the key of "Pagar menos que o mínimo?". A
 * new warning in warningsOf needs an entry here and two texts.
 */
const sheets = { aboveTotal: 'aboveBottomSheet', belowMinimum: 'bottomSheet', late: 'dateBottomSheet' } as const;

const accepts = (warning: keyof typeof sheets) =>
  ask({
    icon: 'payment-attention',
    title: translate(`${KEY}.${sheets[warning]}Title`),
    text: translate(`${KEY}.${sheets[warning]}Description`),
    yes: translate(`${KEY}.bottomSheetPrimaryButton`),
    no: translate(`${KEY}.bottomSheetSecondaryButton`),
  });

/** Payments can be scheduled up to thirty days after the due date, or after today for overdue invoices. */
function lastDayFor(due: string) {
  // Counting from the due date would leave an invoice that is long overdue without a day to
  // choose. An invoice due on 10/06 that isn't overdue can be paid until 10/07.
  if (hasPassed(due)) return bankDay(30);
  return DateUtil.format(DateUtil.addDays(DateUtil.newDate(due), 30));
}

/** Asks how much of the invoice to pay from the account, and when. */
export default function BillPayment(props: FlowProps) {
  const { draft, change, next } = useFlow(debitFlow, props);
  const { bill, summary, amount, day } = draft;
  // The day that the hook reports replaces the one in the draft, so the warnings and the later
  // steps work with the same day as this screen.
  useDayInTime(day, (today) => change({ day: today }));
  // Starting with the total doesn't write an amount into the draft. The draft must therefore
  // arrive with the open total as its amount, or the heading and the selected option disagree.
  const [kind, setKind] = useState<number>(TOTAL);
  const [source] = useSources();
  const reais = useReais();
  const { totalBalance: total, totalMinValue: minimum } = openTotals(summary);
  // The minimum is offered only while some of it is left to pay. The zero of "Outro valor" has two
  // uses: the option shows no amount beside its label, and choosing it clears the amount in the
  // draft.
  const kinds: { kind: number; label: string; amount: Cents }[] = [
    { kind: TOTAL, label: 'Valor total', amount: total },
    ...(minimum > 0 ? [{ kind: MINIMUM, label: 'Pagamento mínimo', amount: minimum }] : []),
    { kind: OTHER, label: 'Outro valor', amount: 0 },
  ];

  function chooseKind(id: string) {
    setKind(Number(id));
    // Going from the total to another value sets the amount to 0, so the earlier total can't be
    // submitted by accident; the field's check has a message for 0.
    change({ amount: kinds.find((each) => each.kind === Number(id))?.amount });
  }

  async function goOn() {
    // The questions come one after the other, and the first refusal leaves the customer on the
    // form with the draft unchanged. With 500,00 open, a minimum of 75,00, an amount of 50,00 and
    // a day after the due date, the customer is asked about the minimum and then about the delay.
    for (const warning of warningsOf(draft)) if (!(await accepts(warning))) return;
    await next();
  }

  const about = `${bill.nomeModalidade} · ${formatDate(bill.dataVencimentoFatura)}`;
  return (
    <ScreenContainer header="Pagar fatura" footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={() => void goOn()}>
        {kind === OTHER ? (
          <AmountField
            name="amount"
            accessibilityLabel="Valor"
            autoFocus
            hint={about}
            check={(cents) => (cents > 0 ? undefined : 'Digite quanto você quer pagar')}
            onChange={(cents) => change({ amount: cents })}
          />
        ) : (
          <InvoiceAmount amount={amount} about={about} />
        )}
        <RadioButtonGroup
          accessibilityLabel="Quanto pagar"
          options={kinds.map((each) => ({
            id: String(each.kind),
            label: each.label,
            value: each.amount ? writeMoney(each.amount) : undefined,
          }))}
          selectedId={String(kind)}
          onSelect={chooseKind}
        />
        {!isClosed(bill) && (
          <Note>
            Esta fatura ainda está aberta. O que entrar nela depois, como compras e anuidade, fica para pagar até o vencimento.
          </Note>
        )}
        <WaitingNote about={aboutBill(bill)} />
        <CardRows>
          <DayLine
            title="Quando pagar a fatura?"
            day={day}
            lastDay={lastDayFor(bill.dataVencimentoFatura)}
            onChange={(chosen) => change({ day: chosen })}
          />
          <SimpleLine
            prefixIconProps={{ name: 'wallet' }}
            label={source.name}
            description={source.funds && `Saldo disponível ${reais(source.funds.shown)}`}
          />
        </CardRows>
      </ScreenForm>
    </ScreenContainer>
  );
}

/*
 * Collects amount, day, source and extra values for a company's bill, has them validated and opens
 * the confirmation. The caller supplies what differs between the types of bills: the price, the
 * day's state, additional fields and `validate`. Submitting runs in a fixed order: instalments if
 * a card is chosen, then validation, then navigation. Cancelling or failing on the way leaves the
 * customer on the form with the entries intact.
 */
import { type ComponentProps, type ReactNode, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { type Cents, isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Values } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { goHome } from '@/journeys/flow/goHome';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Detail } from '@/journeys/pages/Details';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { SourceLine } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { BillAmount } from '../shared/BillAmount';
import { BillHeader } from '../shared/BillHeader';
import { InformationSections } from '../shared/InformationSections';
import type { CreditCard } from '../shared/operations';
import { PaymentDay } from '../shared/PaymentDay';
import { type Choices, useCompanySources, withPlan } from './choices';
import type { AgreementParams, BankSlipParams } from './handOver';
import type { CompanyBill, Validated } from './operations';
import { type CompanyOption, companyOptionOf } from './rules';

export interface DetailProps {
  navigation: Navigation;
  /** Undefined if they couldn't be loaded. */
  cards?: CreditCard[];
  /**
   * Only passed through to the confirmation.
   */
  isPaymentFromClipboard?: boolean;
}

interface Props extends DetailProps {
  bill: CompanyBill;
  payee: string;
  /** In cents. */
  price: Cents;
  /**
   * The caller owns the day, because a new one can require a new price.
   */
  when: Pick<ComponentProps<typeof PaymentDay>, 'day' | 'indexButton' | 'onChange'>;
  additional?: Detail[];
  /** Name of the next screen. */
  confirmation: 'AgreementConfirmationPJ' | 'BankSlipConfirmationPJ';
  /** Lets the bank check the payment. Returns the data for the summary. */
  validate(
    choices: Choices,
    option: CompanyOption,
    values: Values,
  ): Promise<{ validated: Validated; paymentParams: AgreementParams | BankSlipParams }>;
  /** Fields that only this type of bill has. */
  children: ReactNode;
}

/** Amount, date and source for companies, for both types of bills. */
export function CompanyBillForm(props: Props) {
  const { navigation, bill, payee, price, when, additional, confirmation, validate, isPaymentFromClipboard, children } = props;
  // The account comes first, followed by the cards. If `cards` is undefined, only the account
  // remains and the form is still usable.
  const source = useCompanySources(props.cards);
  // Undefined means that nothing was typed. With a price of 10000 cents that becomes 10250 for a
  // later day, the amount becomes 10250 too, but a typed 5000 stays 5000. A typed zero also
  // counts, because `??` only skips null and undefined.
  const [typed, setTyped] = useState<Cents>();
  // A bill without a price must let the customer enter one, even if the bank doesn't mark the
  // amount as changeable. Otherwise `BillAmount` gets no `onChange`.
  const isOpen = !price || isYes(bill.indicadorValorAlteravel);
  // Until the customer types another amount, it follows the price, which depends on the date.
  const amount = typed ?? price;

  async function goOn(values: Values) {
    // An account passes through without a question. For a card, the result is undefined if no plan
    // was found or chosen.
    const choices = await withPlan({ amount, day: when.day, source: source.chosen });
    // The option holds the payment type codes, of which `validate` picks the one for its type of
    // bill.
    const option = companyOptionOf(source.chosen.kind);
    // The bank is asked only once the choices are complete, since the number of instalments is
    // part of the payment.
    const checked = choices && (await run(() => validate(choices, option, values)));
    if (!checked) return;
    // `parcelInfo` is undefined when paying from the account. A duplicate doesn't stop the
    // customer here; the confirmation receives the flag.
    navigation.navigate(confirmation, {
      paymentParams: checked.paymentParams,
      paymentOptionSelected: option,
      parcelInfo: choices.plan,
      isDuplicate: isYes(checked.validated.duplicado),
      isPaymentFromClipboard,
    });
  }

  // The button submits the form, so `goOn` receives the values of the extra fields together with
  // the submission. An empty list of cards counts as loaded; only undefined shows the `NotLoaded`
  // note.
  return (
    <ScreenContainer header={<BillHeader onClose={goHome} />} footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={(values) => void goOn(values)}>
        <BillAmount amount={amount} payee={payee} onChange={isOpen ? setTyped : undefined} />
        <WaitingNote about={bill.linhaDigitavel} />
        {children}
        <PaymentDay {...when} dueDate={bill.dataVencimento} currentDay={bill.dataSugerida} />
        <CardRows>
          <SourceLine label="Pagar com" {...source} />
        </CardRows>
        {!props.cards && <NotLoaded what="os cartões da empresa" />}
        <InformationSections line={bill.linhaDigitavel} additional={additional} />
      </ScreenForm>
    </ScreenContainer>
  );
}

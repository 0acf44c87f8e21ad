/*
 * Shows the payment held in the flow, takes the password and sends the payment through sign.
 * useFlow hands out the draft, and change writes a new day, the data consulted at the bank or the
 * outcome back to it. An accepted payment, or one whose outcome is unknown, goes to the result
 * screen. A refusal is told and remembered, and from then on closing leads to changing the payment
 * where that is possible.
 */
import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { KovNavigation, routeTo } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useScreenAhead } from '@/journeys/flow/useScreenAhead';
import { dayFact, headOf } from '@/journeys/movement/movement';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { useDayInTime } from '@/journeys/source';
import { alertError } from '@/journeys/task/run';
import { handBack, leavePayment } from '../../shared/leave';
import { PIX_ESTADO_PAGAMENTOS } from '../../shared/states';
import { AccountOrigin, SCREEN_NAMES } from '../../shared/tables';
import { mayOfferCredit, offerCredit } from '../credit/offerCredit';
import { decide, isPaidBy, type PixDraft } from '../draft';
import { changeFacts, commentFact, fundsFacts, payeeFacts, pixOf, refundFacts, repetitionFacts } from '../facts';
import { pixFlow } from '../flow';
import { draftOfSummary } from '../parameters/draftOfParameters';
import type { SummaryParameters } from '../parameters/PaymentParameters';
import { AFTER_REFUSAL, pixOrder, TermsChanged } from '../pay';
import { ChargeInfo } from './ChargeInfo';

interface Props extends FlowProps<SummaryParameters> {
  /** Replaces leaving the payment, unless it has been refused: then the customer can change it. */
  onClose?(): void;
  /** Additional content that is signed together with the payment. */
  children?: ReactNode;
  /** False until everything that will be signed has been loaded. */
  isReadable?: boolean;
}

/** Summary of the payment. It is sent with the customer's password. */
export default function PixPaymentSummary(props: Props) {
  const { navigation, children, isReadable = true } = props;
  const { id, draft, change, goTo } = useFlow(pixFlow, props, draftOfSummary);
  // The default needs the draft, so it is read from props after useFlow has run.
  const { onClose = () => leavePayment(draft, navigation) } = props;
  // The last refusal, kept for close. A ref is enough, because nothing on the screen is drawn from
  // it.
  const failure = useRef<Error>(undefined);
  useDayInTime(draft.date, (date) => change(decide(draft, { date })));
  const movement = pixOf(draft);
  const { amount, text } = headOf(movement);

  const result = draft.refundOf ? SCREEN_NAMES.PIX_REFUND_CONFIRMATION : SCREEN_NAMES.PIX_PAYMENT_CONFIRMATION;
  useScreenAhead(result);

  /** Going back from the result leaves Pix, because the screens for finding the recipient belong to the payment too. */
  function showResult(outcome: PixDraft['outcome']) {
    // The outcome is stored before the reset, because the result screen gets just the flow's id
    // and has to find the payment there.
    change({ outcome });
    KovNavigation.reset(0, [routeTo(result, { flow: id })], navigation);
  }

  /** After an error, the customer can change the payment instead of cancelling it. */
  function close() {
    if (!failure.current) return onClose();
    // The journey that started the payment may take the error. If it does, nothing more happens
    // here.
    if (handBack(draft, failure.current)) return;
    const hasValueStep = navigation.getState().routes.some(({ name }) => name === SCREEN_NAMES.PIX_PAYMENT_VALUE);
    if (hasValueStep) return goTo(SCREEN_NAMES.PIX_PAYMENT_VALUE);
    // Without an amount screen in the stack, a payment that is no refund and has no onPaymentFail
    // simply leaves. The others go back one screen, or two if the payment repeats.
    if (!draft.onPaymentFail && !draft.refundOf) return leavePayment(draft, navigation);
    draft.onPaymentFail?.();
    navigation.pop(draft.repetition ? 2 : 1);
  }

  // Changed terms are told without filling failure, so they don't alter what closing does. Any
  // other refusal is remembered, and AFTER_REFUSAL is applied to the draft for the next try.
  function tell(refusal: Error) {
    if (refusal instanceof TermsChanged) {
      // If the amount changes, a loan has to be calculated again.
      if (!isPaidBy(draft, AccountOrigin.AVAILABLE)) goTo(SCREEN_NAMES.PIX_PAYMENT_VALUE);
      return alertError(refusal);
    }
    failure.current = refusal;
    // change does not alter the draft that this render holds, so the credit offer gets a copy with
    // AFTER_REFUSAL already applied.
    const ready = { ...draft, ...AFTER_REFUSAL };
    change(AFTER_REFUSAL);
    if (mayOfferCredit(refusal, ready)) void offerCredit(refusal, ready, { navigation, goTo });
    else alertError(refusal);
  }

  async function confirm(secret: string) {
    // Kept apart from the draft, because this call goes on with the draft it began with and would
    // not see an identifier stored by change.
    let endToEndId = '';
    const done = await sign({
      ...pixOrder(draft, (consulted) => {
        endToEndId = consulted.consult.endToEndId;
        change(consulted);
      }),
      typed: secret,
      tell,
      // An unknown outcome is not handled as a refusal: the result screen opens with the
      // identifier from the consultation, and failure stays as it was.
      tellUnknown: (bankText) => showResult({ endToEndId, state: PIX_ESTADO_PAGAMENTOS.DESCONHECIDO.code, bankText }),
    });
    if (done) showResult(done.answer);
  }

  return (
    <ScreenContainer
      header={<NavbarHeader title="Confirmação" onClose={close} />}
      footer={isReadable && <SigningFooter action={movement} autoFocus />}
    >
      <ScreenForm onSubmit={({ secret }) => void confirm(secret)}>
        <View
          accessible
          accessibilityRole="summary"
          accessibilityLabel={[draft.refundOf ? 'Devolver' : 'Pagar', amount, 'com', draft.source?.name, text].join(' ')}
        >
          <Title size="display">{amount}</Title>
          <Paragraph>{text}</Paragraph>
        </View>
        <Details
          details={[
            dayFact(movement),
            ...repetitionFacts(draft),
            ...changeFacts(draft),
            ...(draft.refundOf ? refundFacts(draft, 'Devolver da') : fundsFacts(draft, 'Pagar com')),
            ...payeeFacts(draft),
            ...commentFact(draft),
          ]}
        />
        <ChargeInfo charge={draft.code?.charge} />
        {children}
      </ScreenForm>
    </ScreenContainer>
  );
}

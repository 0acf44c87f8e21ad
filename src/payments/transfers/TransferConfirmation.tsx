/*
 * Shows the checked transfer from the flow's draft and sends it once the password has been typed.
 * The form's secret goes to confirm, which hands sign the ways to send the transfer, to look it up
 * and to report a refusal. On success the answer is stored as the receipt and the flow moves on to
 * TransferResult. The caller's payment callbacks, if given, are told about the outcome.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useScreenAhead } from '@/journeys/flow/useScreenAhead';
import { actionOf, headOf } from '@/journeys/movement/movement';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { describeSeries, ENDLESS, type Repetition } from '@/journeys/series/series';
import { alertError } from '@/journeys/task/run';
import { whereScheduled } from '../statement/whereScheduled';
import type { CheckedTransfer } from './draft';
import { portraitOf, reportNameless, transferFacts, transferOf } from './facts';
import { transferFlow } from './flow';
import { findTransfer, makeTransfer } from './operations';

/**
 * A missing count is treated as 0. Only an ENDLESS series gets the extra sentence on how to stop
 * it, since the others end by themselves.
 */
function aboutSeries(date: string, { frequency, count = 0 }: Repetition) {
  const series = describeSeries(date, frequency, count);
  return count === ENDLESS ? `${series} Para encerrar, cancele a repetição nos lançamentos futuros do extrato.` : series;
}

/** Summary of the transfer. It is sent with the password. */
export default function TransferConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(transferFlow, props);
  // The cast relies on an earlier step having put the checked transfer into the draft. This screen
  // can't be opened without it, because the next line already reads its fields.
  const transfer = draft.checked as CheckedTransfer;
  const { formParameters, beneficiary, date, repetition, source, tokenTransacional } = transfer;
  const movement = transferOf(transfer);
  const action = actionOf(movement);
  const { amount, text } = headOf(movement);
  const { source: photo } = portraitOf(formParameters, beneficiary);
  useScreenAhead('TransferResult');
  // Runs as an effect so that a source is reported once and not again on each redraw, such as
  // while the customer types.
  useEffect(() => reportNameless(source), [source]);

  async function confirm(secret: string) {
    const done = await sign({
      title: movement,
      typed: secret,
      leave: whereScheduled(movement),
      // Sending and looking up use the same tokenTransacional, so a lookup concerns this very
      // transfer and not a similar one.
      send: (password) => makeTransfer({ tokenTransacional }, password),
      lookUp: () => findTransfer({ tokenTransacional }),
      tell(refusal) {
        transfer.onPaymentError?.();
        alertError(refusal);
      },
    });
    // Without a result the customer stays on this screen and neither the receipt nor the success
    // callback is touched.
    if (!done) return;
    finish('TransferResult', { ...transfer, receipt: done.answer });
    // With a pendency the transfer still lacks something, so the caller isn't told of a success,
    // although the result screen is shown.
    if (!done.answer.pendency) transfer.onPaymentSuccess?.();
  }

  return (
    <ScreenContainer header="Confirmação" footer={<SigningFooter action={movement} autoFocus />}>
      <ScreenForm onSubmit={({ secret }) => void confirm(secret)}>
        {photo && <Avatar source={photo} size="large" />}
        <View accessible accessibilityRole="summary" accessibilityLabel={`${action} ${text}`}>
          <Title size="display">{amount}</Title>
          <Paragraph>{text}</Paragraph>
        </View>
        {repetition?.count ? <Note>{aboutSeries(date, repetition)}</Note> : null}
        <Details details={transferFacts(transfer)} />
      </ScreenForm>
    </ScreenContainer>
  );
}

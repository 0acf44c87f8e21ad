/*
 * Holds the payment as a draft in the Pix flow and lets the customer edit it until it can go on to
 * the next step. Edits of amount, date and source pass through decide, which builds a new draft,
 * and change stores it. The comment is kept apart in local state and joins the draft on submit.
 * Submitting checks the deadline, asks for the confirmations that are needed, has the payment
 * prepared and then hands the result to next. Choosing a date or a loan can first need an answer
 * from the bank, so that path is asynchronous too.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { type Cents, Money, writeMoney } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { DiscountSchedule } from '@/journeys/amounts/DiscountSchedule';
import { tell } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { useSources } from '@/journeys/source';
import { alertError, run } from '@/journeys/task/run';
import { findLimitNow, findScheduleLimit } from '../../limits/limitNow';
import { leavePayment } from '../../shared/leave';
import { AccountOrigin, SCREEN_NAMES } from '../../shared/tables';
import { agreesToCard } from '../credit/card/agreesToCard';
import { cardProblem } from '../credit/card/cards';
import { reportCredit } from '../credit/events';
import { withFirstPlan } from '../credit/plans';
import { amountProblem, canChangeAmount, decide, isScheduled, isTooLate, type PixDraft, type Source } from '../draft';
import { pixFlow } from '../flow';
import { draftOfParameters } from '../parameters/draftOfParameters';
import type { PaymentParameters } from '../parameters/PaymentParameters';
import { PayeeCard } from '../payee/PayeeCard';
import { type Choices, ConditionRows } from './ConditionRows';
import { agreesToCash, amountsOf, cashHeading, hasChange, isWithdrawal, priceOf } from './cash';
import { COMMENT_LENGTH, commentToSend } from './comment';
import { headingOf, priceDetails, tooLateText } from './contents';
import { PixFieldFocusHint } from './PixFieldFocusHint';
import { prepare, priceOn } from './prepare';

interface Props extends FlowProps<PaymentParameters> {
  /** The payment that belongs to the given key or code. */
  found?: PixDraft;
}

/** Amount, date and source of the payment. */
export function ValueStep({ found, ...props }: Props) {
  const { navigation } = props;
  // A draft that was already looked up wins over the parameters, which would yield only what the
  // caller passed.
  const { draft, change, next, goTo } = useFlow(pixFlow, props, (params) => found ?? draftOfParameters(params));
  // Typing changes only this state. The raw text stays visible in the field, and commentToSend
  // converts it once, on submit.
  const [comment, setComment] = useState(draft.comment);
  const reais = useReais();
  const accounts = useSources().map((account): Source => ({ ...account, kind: AccountOrigin.AVAILABLE }));
  // Until the customer picks a source, the first account stands in for it. The stored draft
  // doesn't contain this fallback, so submit and ConditionRows have to be given it explicitly.
  const source = draft.source ?? accounts[0];
  const { title, subtitle } = headingOf(draft);
  const isLater = isScheduled(draft);
  // A refund doesn't ask for a limit, so limit stays undefined and hintOf leaves it out.
  const { data: limit } = useAnswer(isLater ? findScheduleLimit : findLimitNow, undefined, { enabled: !draft.refundOf });

  /** The limit is only interesting if it's what stops the customer. */
  function hintOf({ funds }: Source): string | undefined {
    // With a limit of R$ 500 and R$ 800 of own money, the limit is mentioned; with R$ 300 of own
    // money it isn't, as the balance runs out first. If the funds are unknown, the limit is shown
    // to be on the safe side.
    const isStopped = !draft.refundOf && limit !== undefined && (!funds || limit < funds.own);
    const known = [
      funds && `Saldo disponível ${reais(funds.shown)}`,
      isStopped && `Seu limite ${isLater ? 'para agendar' : 'Pix agora'} é de ${writeMoney(limit)}`,
    ];
    // Parts that don't apply are undefined or false and are dropped. If none is left, the empty
    // text becomes undefined, so the field gets no hint.
    return known.filter(Boolean).join('\n') || undefined;
  }

  // The change field exists only for payments with change, so for the others cash falls back to
  // zero.
  async function submit(price: Cents, cash = '0') {
    // Works on a local copy, so a refused confirmation leaves the stored draft as it was. For a
    // purchase of R$ 50 with R$ 20 of change, amountsOf yields an amount of R$ 70 and a withdrawal
    // of R$ 20.
    const decided = decide(draft, { ...amountsOf(draft, price, Money.cents(cash)), comment: commentToSend(comment), source });
    if (isTooLate(decided)) {
      return tell({ title: 'A data passou do prazo', text: tooLateText(decided) });
    }
    // One question after the other: if the customer declines the cash question, the card question
    // isn't asked.
    if (!(await agreesToCash(decided)) || !(await agreesToCard(decided))) return;
    // Without a result from prepare, the customer stays here and can correct the payment.
    const ready = await run(() => prepare(decided));
    if (ready) await next(ready);
  }

  /** The amount of a charge can depend on the date, and a loan on the bank's offer. */
  async function choose(choices: Choices) {
    // The new choices are tried on a copy. A card problem or a failed request returns before
    // change is called, so the earlier choices remain.
    const changed = decide(draft, choices);
    const problem = cardProblem(changed);
    if (problem) return alertError(problem);
    const onCredit = choices.source?.kind === AccountOrigin.CDC;
    // A newly chosen loan needs its first plan, and this takes precedence over a new date. If only
    // the date is new, choices.source is undefined and the charge is priced again. Other choices
    // are applied without a request.
    const complete = onCredit ? withFirstPlan : choices.date ? priceOn : undefined;
    const ready = complete ? await run(() => complete(changed)) : changed;
    if (ready) change(ready);
  }
  function chooseInstalments() {
    reportCredit('SHOW_PARCELS');
    goTo(SCREEN_NAMES.CDC_PIX_PARCELS);
  }

  // The amount field shows the price without the change, while the draft stores the total. That's
  // why onChange passes the withdrawal along: a price of R$ 30 with R$ 20 of change is stored as
  // R$ 50, and priceOf turns it back into R$ 30. The change field only sets an initial value, and
  // what is typed there reaches the draft on submit. A withdrawal skips the amount check because
  // agreesToCash reports a missing amount itself.
  return (
    <ScreenContainer
      header={<NavbarHeader title={cashHeading(draft)} onClose={() => leavePayment(draft, navigation)} />}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={({ change }, { amount }) => void submit(amount, change)}>
        {title && <Title size="large">{title}</Title>}
        {subtitle && <Paragraph>{subtitle}</Paragraph>}
        <AmountField
          name="amount"
          accessibilityLabel={hasChange(draft) ? 'Valor da compra' : 'Valor'}
          value={priceOf(draft)}
          disabled={!canChangeAmount(draft)}
          autoFocus={draft.amount === 0}
          hint={hintOf(source)}
          onChange={(price) => change(decide(draft, amountsOf(draft, price, draft.withdrawal)))}
          check={(cents) => (isWithdrawal(draft) ? undefined : amountProblem(cents))}
        />
        {hasChange(draft) && (
          <MoneyField name="change" label="Valor do troco" initialValue={Money.reais(draft.withdrawal ?? 0)} />
        )}
        <PayeeCard payee={draft.payee} />
        <Details details={priceDetails(draft)} />
        <ConditionRows
          draft={{ ...draft, source }}
          accounts={accounts}
          onChange={(choices) => void choose(choices)}
          onInstalments={chooseInstalments}
        />
        <DiscountSchedule discounts={draft.code?.discounts} />
        <PixFieldFocusHint hint="Quem recebe o Pix vê este comentário">
          {(onFocus) => (
            <TextField
              onFocus={onFocus}
              label="Comentário (opcional)"
              value={comment}
              maxLength={COMMENT_LENGTH}
              hint={comment ? `${comment.length} de ${COMMENT_LENGTH}` : undefined}
              onChangeText={setComment}
            />
          )}
        </PixFieldFocusHint>
        <Details details={draft.code?.details ?? []} />
      </ScreenForm>
    </ScreenContainer>
  );
}

/*
 * Lets the customer choose how to pay a premium: the method, then its account or card, the
 * instalment plan, the day and an account that steps in for a refused card. These values come in
 * through `state`, and each choice goes back through `change` or `choosePlan`, so the form keeps
 * none of them itself. What appears depends on the method's kind and on whether it has a source.
 * `PlanLine` covers the loading, failed and empty states of the plans.
 */
import { customerText } from '@/core/errors';
import { Money, writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { choose } from '@/journeys/asking/choose';
import { DayPicker } from '@/journeys/day/DayPicker';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { isRefusedQuestion } from '@/journeys/task/orNone';
import { retry } from '@/journeys/task/retry';
import { showMessage } from '../../kit/failures';
import { sendAdjustEvent } from '../../kit/tags';
import { rowOf } from '../product';
import { OtherCardFields } from './OtherCardFields';
import { canPay, hasOwnSources, methodId, PAYMENT_WORDS, type PaymentOptions, type PremiumPayment } from './payment';
import type { PaymentState } from './usePayment';

interface Props {
  options: PaymentOptions;
  state: PaymentState;
  /** The customer's earlier choice, if they have come back to this step. */
  former?: PremiumPayment;
}

const CHECK_CARD = 'Se você tem um cartão, veja em “Cartões” se ele está liberado e sem faturas vencidas.';

export function PaymentMethodForm({ options, state, former }: Props) {
  const { method, source, plan, standIn, change } = state;
  // This has to come first, because everything below reads the method's kind and sources.
  if (!method)
    return <Message iconName="ui-warning" title="Nenhuma forma de pagamento está disponível agora" text={CHECK_CARD} />;
  const words = PAYMENT_WORDS[method.kind];

  // The method is stored before it is checked, so one without accounts or cards can be selected
  // too. The message then explains why it can't pay, unless `tellMissing` has shown its own and
  // returned true.
  function selectMethod(id: string) {
    const wanted = options.methods.find((each) => methodId(each) === id);
    if (!wanted) return;
    sendAdjustEvent(wanted.tag);
    change({ method: id });
    if (canPay(wanted) || options.tellMissing?.('source')) return;
    showMessage(`${PAYMENT_WORDS[wanted.kind].none} Escolha outra forma de pagamento.`, 'INFO');
  }

  // A source is identified by its label, so labels must differ within a method. No label, or the
  // present one, changes nothing, and so a day that the customer has chosen is kept.
  const chooseSource = async () => {
    const label = await choose({ title: words.source, options: method.sources.map(({ label }) => ({ label, value: label })) });
    // The suggested day depends on the account, so it is reset.
    if (label && label !== source?.label) change(options.suggestDay ? { source: label, day: undefined } : { source: label });
  };

  // The rows for source, plan and day need a source; without one, notes explain what is wrong.
  // Earlier card data is only handed on if the former method was also another bank's card, since
  // other items have a different shape. The note about the card's limit needs at least two
  // payments: twelve of R$ 69,92 take R$ 839,04 at once.
  return (
    <>
      <RadioButtonGroup
        accessibilityLabel="Forma de pagamento"
        options={options.methods.map((each) => ({ id: methodId(each), label: each.name }))}
        selectedId={methodId(method)}
        onSelect={selectMethod}
      />
      {method.kind === 'other card' && (
        <OtherCardFields
          lists={rowOf(options.otherCard, 'the card of another bank')}
          known={former?.method.kind === 'other card' ? former.source.item : undefined}
        />
      )}
      {!source && words.none && <Note>{words.none}</Note>}
      {!source && method.kind === 'card' && <Note>{CHECK_CARD}</Note>}
      {source && (
        <CardRows>
          {hasOwnSources(method) && (
            <NavigationLine chevron label={words.source} description={source.label} onPress={chooseSource} />
          )}
          <PlanLine {...state} />
          {standIn && (
            <Switch
              label="Autorizo o pagamento alternativo."
              description="Caso o cartão de crédito não seja aprovado, independente do motivo, autorizo que o débito aconteça em minha conta corrente."
              value={Boolean(state.fallback)}
              onValueChange={(hasFallback) => change({ hasFallback })}
            />
          )}
        </CardRows>
      )}
      {method.kind === 'card' && plan && plan.payments.length > 1 && (
        <Note>{`As ${plan.payments.length} parcelas usam ${writeMoney(Money.sum(plan.payments))} do limite do cartão de uma vez.`}</Note>
      )}
      {source && method.asksDay && (
        <DayPicker
          label={method.kind === 'slip' ? 'Dia do vencimento' : 'Dia do débito'}
          value={state.day}
          suggested={state.suggestedDay}
          onChange={(day) => change({ day })}
        />
      )}
    </>
  );
}

/**
 * The order of the checks matters. A refusal comes first and offers no retry, other errors offer
 * one, and while a retry is running the row goes back to the plans it has or to the loading text.
 */
function PlanLine({ plans: { data, error, isFetching, refetch }, plan, choosePlan }: PaymentState) {
  const label = 'Parcelamento';
  if (error && isRefusedQuestion(error)) return <SimpleLine label={label} description={customerText(error)} />;
  if (error && !isFetching) {
    const { label: value, onPress } = retry(error, refetch);
    return <NavigationLine label={label} value={value} description={customerText(error)} onPress={onPress} />;
  }
  // An empty list means that there are no plans, while undefined means that they haven't arrived.
  if (!data?.length) return <SimpleLine label={label} description={data ? 'Nenhuma opção disponível' : 'Carregando…'} />;
  // Long texts don't fit next to the label.
  const texts = plan?.description
    ? { value: plan.label, description: plan.description }
    : { description: plan?.label ?? 'Selecione uma opção de parcelamento' };
  // A single plan leaves nothing to choose. If it isn't preselected, the row stays tappable, or
  // the customer could never select it.
  if (plan && data.length === 1) return <SimpleLine label={label} {...texts} />;

  const open = async () => {
    const options = data.map((value) => ({ label: value.label, description: value.description, value }));
    const chosen = await choose({ title: label, options });
    if (chosen) choosePlan(chosen);
  };
  return <NavigationLine chevron label={label} {...texts} onPress={open} />;
}

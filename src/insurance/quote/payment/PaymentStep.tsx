/*
 * Asks how the premium will be paid, and stores the answer in the quote before moving on. The
 * options are loaded for the draft, and `usePayment` combines them with the customer's choices so
 * far to find the method, source, day and plan. Those choices live in the draft as
 * `paymentChoice`, so each change passes through the quote and everything else is derived again.
 * `PaymentMethodForm` shows the result, and `goOn` either says what is missing or builds the final
 * payment.
 */
import { customerText } from '@/core/errors';
import { useAskedOnce } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import type { Values } from '@/design-system/form';
import { choose } from '@/journeys/asking/choose';
import { DayPicker } from '@/journeys/day/DayPicker';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { retry } from '@/journeys/task/retry';
import { alertError } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { showMessage } from '../../kit/failures';
import { sendAdjustEvent } from '../../kit/tags';
import { QuoteScreen } from '../QuoteScreen';
import { mustHave, type Quote, useQuote } from '../quote';
import { OtherCardFields, otherCardSource } from './OtherCardFields';
import {
  canPay,
  hasOwnSources,
  type InstalmentPlan,
  type MissingPayment,
  methodId,
  type PaymentChoice,
  type PaymentKind,
  type PaymentOptions,
  type PremiumPayment,
  resolvePlan,
  resolveSource,
} from './payment';

/**
 * One text for each value of `MissingPayment`, used when the product's `tellMissing` shows nothing
 * itself.
 */
const MISSING_TEXTS = {
  source: 'Escolha outra forma de pagamento.',
  day: 'Escolha o dia do pagamento.',
  plans: 'As opções de parcelamento ainda não chegaram.',
  plan: 'Selecione uma opção de parcelamento.',
};

/**
 * `source` names the row and the title of its picker. The last two kinds have no `none`, because
 * `canPay` is true for them even with an empty list of sources.
 */
const PAYMENT_WORDS: Record<PaymentKind, { source: string; none?: string }> = {
  account: { source: 'Agência e conta para débito', none: 'Operação não permitida para esta conta corrente.' },
  card: { source: 'Cartão de crédito', none: 'Essa conta não possui cartão de crédito ativo para esta operação.' },
  savings: {
    source: 'Agência, conta e variação para débito',
    none: 'Essa conta não possui conta poupança vinculada para esta operação.',
  },
  'other card': { source: 'Cartão de crédito' },
  slip: { source: 'Forma de pagamento' },
};

const CHECK_CARD = 'Se você tem um cartão, veja em “Cartões” se ele está liberado e sem faturas vencidas.';

/** Customers without an account aren't offered to pay from one. All others read why theirs can't pay. */
const possibleFor = ({ methods, ...options }: PaymentOptions): PaymentOptions => ({
  ...options,
  methods: methods.filter((method) => KovUser.conta || canPay(method) || method.kind === 'card'),
});

export default function PaymentStep(props: FlowProps) {
  const quote = useQuote(props);
  const { draft, product } = quote;
  // For customers without an account, methods that can't pay are dropped here, except cards, which
  // stay so that the note about checking them can appear.
  const query = useAskedOnce(async () => possibleFor(await mustHave(product.payment, 'payment')(draft)));
  // This failure concerns only some of the accounts or cards. The step stays usable with the
  // methods that did load.
  useErrorAlert(query.data?.failure, { title: 'Falta uma forma de pagamento' });
  // Runs before the options have arrived too. It then works with an empty list of methods, and
  // `missing` is "source".
  const state = usePayment(quote, query.data);
  const { method, source, plan, fallback, day, missing } = state;
  const tellMissing = query.data?.tellMissing;

  function goOn(values: Values) {
    // "plans" covers both loading and failing. Only a failure with no new attempt under way is
    // shown as an error; otherwise the text says that the plans haven't arrived.
    if (missing === 'plans' && state.plans.error && !state.plans.isFetching) return alertError(state.plans.error);
    if (missing && !tellMissing?.(missing)) showMessage(MISSING_TEXTS[missing], 'INFO');
    // Stops after any of the messages above, and assures the compiler that all the parts exist.
    if (missing || !method || !source || !plan) return;
    // Until now, the source of another bank's card holds only the method's name. The typed data is
    // read from the form's values here, at the last moment.
    const payment = { method, source: method.kind === 'other card' ? otherCardSource(values) : source, plan, fallback };
    // If the day is chosen on a separate step, don't overwrite it.
    void quote.next(query.data?.methods.some(({ asksDay }) => asksDay) ? { payment, debitDay: day } : { payment });
  }

  // The button is disabled only for a missing source that the product has no message for. In the
  // other cases it stays active, so that a tap lets `goOn` explain what is missing.
  return (
    <QuoteScreen
      quote={quote}
      title="Como você quer pagar?"
      onSubmit={goOn}
      next={query.data && { disabled: missing === 'source' && !tellMissing }}
    >
      <Loaded query={query}>{(options) => <PaymentMethodForm options={options} state={state} former={draft.payment} />}</Loaded>
    </QuoteScreen>
  );
}

/** The suggested day depends on the account, and the plans depend on method and day. Both reload when these change. */
function usePayment(quote: Quote, options: PaymentOptions = { methods: [], plans: () => [] }) {
  // Holds only what the customer has chosen. Preselected values are worked out below and not
  // written back.
  const choice = quote.draft.paymentChoice ?? {};
  // A label left over from another method matches none of the new sources, so the preselected one
  // is used. A chosen method without sources stays selected, with `source` undefined.
  const { method, source, standIn, fallback } = resolveSource(options, choice);
  const id = method ? methodId(method) : '';

  // Also guards the answer: when this is false, a day suggested earlier is ignored.
  const suggests = Boolean(options.suggestDay && method?.asksDay && method.kind === 'account' && source);
  const suggestion = useAskedOnce(async () => (source && (await options.suggestDay?.(source))) || null, {
    of: source?.label,
    enabled: suggests,
  });
  // If no day can be suggested, the customer simply chooses one, so errors are ignored.
  const suggestedDay = (suggests && suggestion.data) || undefined;
  // The customer's own day wins over the suggested one, and that over the default. With 10 chosen
  // and 5 suggested, the day is 10; once another account resets the choice, the new suggestion
  // counts.
  const day = method?.asksDay ? (choice.day ?? suggestedDay ?? options.firstDay) : undefined;

  // Waits for the suggested day, or the plans would first be asked for with another day and then
  // again. The account or card isn't part of the key, so changing it reloads the plans only if the
  // day changes with it.
  const plans = useAskedOnce(async () => (method ? options.plans(method, day) : []), {
    of: [id, day],
    enabled: Boolean(source) && !suggestion.isLoading,
  });
  // The plan remembered for this method is matched to the new list. If 6 instalments were chosen
  // and the list now has 1, 3 and 10 under other ids, the distances are 5.5, 3.5 and 4.5, so 3 is
  // taken.
  const plan = method && plans.data && resolvePlan(options, plans.data, choice.plans?.[method.code]);

  // Follows the order in which the parts depend on each other: plans aren't loaded without a
  // source, and no plan can be resolved before they arrive. An empty list counts as a missing
  // plan. Undefined means that the payment is complete.
  function findMissing(): MissingPayment | undefined {
    if (!source) return 'source';
    if (!plans.data) return 'plans';
    if (!plan) return 'plan';
    if (method?.asksDay && !day) return 'day';
  }

  // Merges into the earlier choices, so a key passed as undefined clears its value. That is how a
  // change of account resets the day.
  const change = (changes: PaymentChoice) => quote.change({ paymentChoice: { ...choice, ...changes } });
  // Stored under the method's code, next to the plans chosen for other methods, so each is still
  // there when the customer switches back.
  const choosePlan = (chosen: InstalmentPlan) => method && change({ plans: { ...choice.plans, [method.code]: chosen } });
  return { method, source, standIn, fallback, day, suggestedDay, plans, plan, missing: findMissing(), change, choosePlan };
}

type PaymentState = ReturnType<typeof usePayment>;

interface Props {
  options: PaymentOptions;
  state: PaymentState;
  /** The customer's earlier choice, if they have come back to this step. */
  former?: PremiumPayment;
}

function PaymentMethodForm({ options, state, former }: Props) {
  const { method, source, plan, standIn, change } = state;
  // `resolveSource` falls back to the first method, so this happens only when the list is empty.
  if (!method)
    return (
      <Message
        iconName="ui-warning"
        title="Nenhuma forma de pagamento está disponível agora"
        text={CHECK_CARD}
        action={{ label: 'Ver meus cartões', opens: 'CardTimeline' }}
      />
    );
  const words = PAYMENT_WORDS[method.kind];

  // The id joins kind and code, since two types of card can share a code. The choice is saved even
  // if the method can't pay, and the message follows.
  function selectMethod(id: string) {
    const wanted = options.methods.find((each) => methodId(each) === id);
    if (!wanted) return;
    sendAdjustEvent(wanted.tag);
    change({ method: id });
    if (canPay(wanted) || options.tellMissing?.('source')) return;
    showMessage(`${PAYMENT_WORDS[wanted.kind].none} Escolha outra forma de pagamento.`, 'INFO');
  }

  // The picker returns the label, which `resolveSource` later looks up among the method's sources.
  const chooseSource = async () => {
    const label = await choose({ title: words.source, options: method.sources.map(({ label }) => ({ label, value: label })) });
    // The suggested day depends on the account, so it is reset.
    if (label && label !== source?.label) change(options.suggestDay ? { source: label, day: undefined } : { source: label });
  };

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
          lists={mustHave(options.otherCard, 'the card of another bank')}
          known={former?.method.kind === 'other card' ? former.source.item : undefined}
        />
      )}
      {!source && words.none && <Note>{words.none}</Note>}
      {!source && method.kind === 'card' && <Note>{CHECK_CARD}</Note>}
      {source && (
        <CardRows>
          {hasOwnSources(method) && <NavigationLine label={words.source} description={source.label} onPress={chooseSource} />}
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
 * Handles a refusal before other errors, because asking again is offered only for the latter.
 * During a new attempt the error is hidden, and the row shows earlier plans or the loading text.
 */
function PlanLine({ plans: { data, error, isFetching, refetch }, plan, choosePlan }: PaymentState) {
  const label = 'Parcelamento';
  if (isRefusedQuestion(error)) return <SimpleLine label={label} description={customerText(error)} />;
  if (error && !isFetching) {
    const { label: value, onPress } = retry(error, refetch);
    return <NavigationLine chevron={false} label={label} value={value} description={customerText(error)} onPress={onPress} />;
  }
  if (!data?.length) return <SimpleLine label={label} description={data ? 'Nenhuma opção disponível' : 'Carregando…'} />;
  // Long texts don't fit next to the label.
  const texts = plan?.description
    ? { value: plan.label, description: plan.description }
    : { description: plan?.label ?? 'Selecione uma opção de parcelamento' };
  // Needs a resolved plan as well: `firstPlan` may return undefined even for a single plan, and
  // then the customer still has to select it.
  if (plan && data.length === 1) return <SimpleLine label={label} {...texts} />;

  const open = async () => {
    // The whole plan is the option's value, so the choice can be stored without looking it up by
    // id.
    const options = data.map((value) => ({ label: value.label, description: value.description, value }));
    const chosen = await choose({ title: label, options });
    if (chosen) choosePlan(chosen);
  };
  return <NavigationLine label={label} {...texts} onPress={open} />;
}

/*
 * Shows the customer the ways to pay a request and starts the chosen one. The rows are those of
 * `OPTIONS` that the payer, a pilot and the request allow. A press notes the option in `wanted`
 * and submits the form. The submit handler takes it out again and passes it with the amount to
 * `openOption`.
 */
import { useRef } from 'react';
import { inPilot } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { type Cents, writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { FormContext, useOwnForm } from '@/design-system/form';
import { CardRows } from '@/journeys/pages/CardRows';
import { NO_MEANS_OF_PAYMENT_AVAILABLE_ERROR } from '../../payer/kinds';
import { OpenAmount } from '../../payer/OpenAmount';
import { currentPayer } from '../../payer/payer';
import { openOption } from './openOption';
import type { RequestToPay } from './operations';
import {
  centsOf,
  OPTIONS,
  type Option,
  PAY_OR_RECEIVE_CREDIT_CARD,
  PAY_OR_RECEIVE_NEW_CHECKOUT_B,
  SIMULATED_INSTALLMENTS,
  simulateValues,
} from './options';
import { ReceiverSummary } from './ReceiverSummary';

function estimate(option: Option, amount: Cents) {
  // For 20000 cents in instalments, `simulateValues` gives 20000 × 1.0423 / 2 = 10423 cents, which
  // is written after "2x de ". The other options show their full amount.
  const value = writeMoney(simulateValues(amount)[option]);
  return option === 'onInstallments' ? `${SIMULATED_INSTALLMENTS}x de ${value}` : value;
}

export function PayOrReceivePaymentOptions({
  request,
  isPix,
  navigation,
}: {
  request: RequestToPay;
  isPix: boolean;
  navigation: Navigation;
}) {
  const { name, photo, bank, identifier } = request.dstClientInfo;
  const asked = centsOf(request.value);
  const { hasAccount, mayBorrow } = currentPayer();
  const isOffered: Record<Option, boolean> = {
    onDemand: hasAccount,
    onInstallments: mayBorrow,
    onCard: inPilot(PAY_OR_RECEIVE_CREDIT_CARD),
    onBill: request.indicadorBoleto,
  };
  const options = OPTIONS.filter(({ option }) => isOffered[option]);
  // With an open amount, `asked` is 0 and each estimate would be 0 too, so the rows stay without a
  // value.
  const showsValues = asked > 0 && inPilot(PAY_OR_RECEIVE_NEW_CHECKOUT_B);

  // A ref rather than state, because the submit in the same press must already see the new option.
  // Editing an open amount clears it, so an earlier press can't take effect with the new amount.
  const wanted = useRef<Option>(undefined);
  const form = useOwnForm({
    onSubmit(_, __, { amount = asked }) {
      const option = wanted.current;
      // Each press counts once. A later submit that doesn't come from a row finds no option and
      // does nothing.
      wanted.current = undefined;
      if (option) void openOption(option, request, amount, navigation);
    },
  });
  function choose(option: Option) {
    wanted.current = option;
    form.submit();
  }

  const words = isPix
    ? { title: name, text: `${bank} · ${identifier}` }
    : { title: request.transactionInfo.transactionName, text: `Pagar para ${name}` };
  return (
    <FormContext value={form}>
      <ReceiverSummary {...words} name={name} photo={photo} amount={asked > 0 && writeMoney(asked)} />
      {asked === 0 && <OpenAmount receiver={name} onChange={() => (wanted.current = undefined)} />}
      <CardRows
        title="COMO DESEJA PAGAR?"
        empty={{ iconName: 'ui-warning', title: NO_MEANS_OF_PAYMENT_AVAILABLE_ERROR, text: 'Fale com quem vai receber.' }}
      >
        {options.map(({ option, icon, title, subtitle }) => (
          <NavigationLine
            key={option}
            label={title}
            description={subtitle}
            value={showsValues ? estimate(option, asked) : undefined}
            prefixIconProps={{ name: icon }}
            onPress={() => choose(option)}
          />
        ))}
      </CardRows>
    </FormContext>
  );
}

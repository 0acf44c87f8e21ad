/*
 * Asks for an amount and a period, and starts the simulator with them. On entering, the customer's
 * registration is checked, and whoever doesn't pass is taken back. Submitting fetches the investor
 * profile and then the suggested products, and stores both with the answers in the flow's draft,
 * where the next screens find them. The amount stays in cents there and is converted to reais only
 * for the bank.
 */
import { useEffect, useState } from 'react';
import { type Cents, Money, writeMonths } from '@/core/text';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { amountProblem, useAvailableBalance } from '../order/amount';
import { goBackOrHome } from '../plan/exits';
import { validateProfile } from '../profile/gate';
import { FOR_SIMULATOR } from '../registration/advice';
import { validateRegistration } from '../registration/check';
import { simulatorFlow } from './flow';
import { simulateProducts } from './operations';

/**
 * The buttons work with text ids, so 24 months has the id "24", which `submit` turns back into a
 * number.
 */
const PERIODS = [6, 12, 24, 36, 60].map((months) => ({ id: String(months), label: writeMonths(months) }));
/**
 * Has to be one of the ids above, or no button would be selected at first.
 */
const USUAL_PERIOD = '12';

/** The customer can simulate any amount, even more than they have. */
export default function AmountPeriodEntryScreen(props: FlowProps) {
  const { navigation } = props;
  const { next } = useFlow(simulatorFlow, props, () => ({}));
  const write = useReais();
  const { data: balance, refetch } = useAvailableBalance();
  const [period, setPeriod] = useState(USUAL_PERIOD);
  // Used as the key of the amount field. A new number makes React build the field anew, which
  // clears the amount typed before.
  const [visit, setVisit] = useState(0);

  // Starts again each time the customer returns to the screen. Ignores returning from the screens that the check itself opens.
  useEffect(() => {
    // A plain variable rather than state: the listener below reads its current value, and changing
    // it doesn't render the screen again.
    let isChecking = false;
    async function check() {
      isChecking = true;
      // Cleared only when the check succeeds. Otherwise the customer is on the way out, and a
      // focus event in between must not start another check.
      if (await validateRegistration(navigation, FOR_SIMULATOR)) isChecking = false;
      else goBackOrHome(navigation);
    }
    void check();
    // The listener's unsubscribe function is returned as the effect's cleanup. A focus event that
    // comes while the first check is still running is ignored, so entering the screen checks once.
    return navigation.addListener('focus', () => {
      if (isChecking) return;
      void check();
      void refetch();
      setPeriod(USUAL_PERIOD);
      setVisit((before) => before + 1);
    });
  }, [navigation, refetch]);

  // Each step needs the one before: without a profile no products are requested, and without
  // products the customer stays on this screen with the answers intact.
  async function submit(amount: Cents) {
    const months = Number(period);
    const profile = await validateProfile(navigation, { typeCall: 'GOALS', hideDismiss: true });
    // 50,000 cents are sent as 500 reais.
    const suggestions =
      profile && (await run(() => simulateProducts({ valorAplicacaoInicio: Money.reais(amount), quantidadeMes: months })));
    if (suggestions) await next({ asked: { amount, months, profile, suggestions } });
  }

  return (
    <ScreenContainer header="Simulador" footer={<Button label="Simular" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={(_, { amount }) => submit(amount)}>
        <Title>Quanto você quer investir?</Title>
        <AmountField
          key={visit}
          name="amount"
          accessibilityLabel="Valor a investir"
          hint={balance && `Disponível: ${write(balance.available)}`}
          check={(cents) => amountProblem(cents, {})}
        />
        <SelectButtons
          stacked
          label="Por quanto tempo?"
          options={PERIODS}
          checkedIds={new Set([period])}
          onSelect={([chosen]) => chosen && setPeriod(chosen)}
        />
      </ScreenForm>
    </ScreenContainer>
  );
}

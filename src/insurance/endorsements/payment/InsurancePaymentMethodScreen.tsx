/*
 * Lets the customer choose how, and on which day, the remaining premiums of a policy are paid. The
 * listed methods and the local choice are combined on each render into one method and one day,
 * which decide whether the button can be pressed. Saving goes through `endorse`, and the screen
 * closes only if that returns true, so a change that wasn't signed leaves the choice in place.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { DayPicker } from '@/journeys/day/DayPicker';
import { Loaded } from '@/journeys/pages/Loaded';
import { NO_WAY_TO_PAY, PaymentMethodCode } from '../../kit/payment-methods';
import { endorse } from '../endorse';
import { listEndorsementPaymentMethods, updateEndorsementPaymentMethod } from './operations';

export default function InsurancePaymentMethodScreen({ navigation, route }: ScreenProps<{ proposalId: number }>) {
  const { proposalId } = route.params;
  const query = useAnswer(listEndorsementPaymentMethods, { proposalId });
  const methods = query.data ?? [];
  const current = methods.find(({ atual }) => atual);
  // Both choices start undefined, which means "as listed". The insurer's current method is thus
  // preselected without copying the answer into state.
  const [chosenId, setChosenId] = useState<string>();
  const [chosenDay, setChosenDay] = useState<number>();
  const method = methods.find(({ id }) => id === chosenId) ?? current;
  // Cards are charged when the invoice closes, so there is no day to choose. The insurer still gets the one that it has listed.
  const hasDay = method !== undefined && method.paymentCode !== PaymentMethodCode.CREDITO;
  const diaDebito = (hasDay ? chosenDay : undefined) ?? method?.debitDay;
  // With an empty list both methods are undefined and there is no day, so nothing counts as
  // changed.
  const isChanged = method !== current || (hasDay && diaDebito !== current?.debitDay);

  async function save() {
    if (!method) return;
    const { id, paymentCode: codigoFormaPagamento } = method;
    const isDone = await endorse('Alterar forma de pagamento', (password) =>
      updateEndorsementPaymentMethod({ proposalId, id, codigoFormaPagamento, diaDebito }, password),
    );
    if (isDone) navigation.goBack();
  }

  const options = methods.map(({ id, titulo, descricao }) => ({ id, label: titulo, description: descricao }));
  // An account without a listed day stays blocked until a day is picked, for example when the
  // policy is now paid by card. A card is ready at once, even with day 0.
  const isReady = isChanged && (diaDebito || !hasDay);
  return (
    <ScreenContainer
      header="Forma de pagamento"
      footer={methods.length > 0 && <Button label="Alterar" disabled={!isReady} onPress={save} />}
    >
      <Loaded query={query} listIn={() => methods} empty={NO_WAY_TO_PAY}>
        {() => (
          <RadioButtonGroup
            label="Como pagar as próximas parcelas?"
            options={options}
            selectedId={method?.id}
            onSelect={setChosenId}
          />
        )}
      </Loaded>
      {hasDay && <DayPicker label="Dia do débito" value={diaDebito} onChange={setChosenDay} />}
    </ScreenContainer>
  );
}

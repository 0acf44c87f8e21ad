/*
 * Asks which accounts payments and fees are taken from, saves both and moves the contract flow on.
 * The two selections share one list of accounts and start from the last proposal's accounts until
 * the user picks others. They are kept in component state, so `save` reads them from there and not
 * from the form's values.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { contractFlow, saveSettings } from '../journey';
import { loadPaymentOptions } from './options';
import { SetupFrame } from './SetupFrame';

export default function ContractPaymentProductSetup(props: FlowProps) {
  const { draft, next } = useFlow(contractFlow, props);
  const query = useAnswer(loadPaymentOptions, draft.version);
  const [chosenForCosts, chooseForCosts] = useState<string>();
  const [chosenForPayments, chooseForPayments] = useState<string>();
  // Undefined if nothing has been picked and the proposal's account is not in the loaded list, in
  // which case the required field starts empty.
  const costs = chosenForCosts ?? query.data?.costs;
  const payments = chosenForPayments ?? query.data?.payments;

  async function save() {
    const settings = { agenciaContaDebitoCustos: costs, agenciaContaDebitoPagamentos: payments };
    // The last argument is false if 'bill' is among the products. ContractBillingSetup passes true
    // in every case.
    const changes = await run(() => saveSettings(draft, settings, !draft.products.includes('bill')));
    if (changes) await next(changes);
  }

  return (
    <SetupFrame title="Pagamentos" query={query} onSubmit={save}>
      {({ accounts }) => (
        <>
          <Title>De quais contas o dinheiro sai?</Title>
          <SelectField
            required
            name="payments"
            label="Conta dos pagamentos"
            hint="Agência | conta"
            optionsList={accounts}
            value={payments}
            onSelect={chooseForPayments}
          />
          <SelectField
            required
            name="costs"
            label="Conta das tarifas"
            hint="Agência | conta"
            optionsList={accounts}
            value={costs}
            onSelect={chooseForCosts}
          />
        </>
      )}
    </SetupFrame>
  );
}

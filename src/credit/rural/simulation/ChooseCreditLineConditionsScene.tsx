/*
 * Asks how one credit line is to be paid, from the down payment to the first due date, and has the
 * bank simulate it. The item's value and the line's limit come from the flow's draft, while the
 * customer's answers stay in local state. The rules in conditions.ts supply the starting down
 * payment, the problem texts and a fresh payment whenever the frequency or the grace period choice
 * changes. Proceeding checks the down payment, then the payment, and only then sends the request.
 * The conditions and the bank's answer go on together to the next scene.
 */
import { useState } from 'react';
import { withDots, withSlashes } from '@/core/date';
import { type Cents, flag, Money, writeMoney } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Switch } from '@/design-system/components/choice/Switch';
import { NumberField } from '@/design-system/components/field/NumberField';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { CentsField } from '@/journeys/amounts/CentsField';
import { ask } from '@/journeys/asking/ask';
import { DayField } from '@/journeys/day/DayField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { RuralPage } from '../RuralPage';
import { leastEntry, type Payment, paymentBy, periodicityOptions, problemOfEntry, problemOfPayment } from './conditions';
import { simulationFlow } from './flow';
import { type ChosenConditions, type CreditLineCondition, requestSimulationCredit } from './operations';
import {
  AMOUNT_FINANCED_LABEL,
  CHOOSE_CREDIT_LINE_CONDITIONS_SCENE_TITLE,
  INVALID_CURRECY_VALUE_INPUT_IN_FORM_ITEM,
  MAX_LENGTH_CHARACTERS_FORM_ITEM_MONEY_TYPE,
  NOT_DEFINED_ERROR,
  OK_BUTTON_LABEL,
  PROCEED_BUTTON_LABEL,
  SIMULATION,
} from './texts';

/**
 * The default title applies when the argument is undefined. The sheet can't be dismissed, so
 * whatever is chained after it runs once the customer has answered.
 */
const explain = (title: string = NOT_DEFINED_ERROR) => ask({ title, yes: OK_BUTTON_LABEL, isNotDismissable: true });

export default function ChooseCreditLineConditionsScene(props: FlowProps) {
  const { draft, next } = useFlow(simulationFlow, props);
  // Both casts rely on earlier scenes having put the line and the request in the draft. Without
  // them, the reads below throw.
  const line = draft.creditLineCondition as CreditLineCondition;
  const request = draft.simulationCreditRequest as NonNullable<typeof draft.simulationCreditRequest>;
  // The bank's figures are in reais and this scene calculates in cents; proceed turns the financed
  // amount back into reais.
  const itemValue = Money.cents(request.valorItemFinanciavel);
  const most = Money.cents(line.valorMaximoFinanciavel);

  // Starts with the least down payment that the line allows: an item of 100000 cents and a limit
  // of 80000 start at 20000. The initializer function runs on the first render only, so later
  // edits are kept.
  const [amountEntry, setAmountEntry] = useState<Cents>(() => leastEntry(itemValue, line));
  const [payment, setPayment] = useState<Payment>(() => paymentBy(undefined, false));
  const { selectedPeriodicityCondition, selectedChargeCondition: charge, payChargesInTheGracePeriod } = payment;
  const problem = problemOfEntry(amountEntry, itemValue, most);
  // An invalid down payment shows 0 as the financed amount. proceed can't send that 0, because
  // checkEntry stops on the same problem.
  const amountToBeFinanced = problem ? 0 : Money.minus(itemValue, amountEntry);

  const clearEntry = () => setAmountEntry(0);

  /** Returns false after telling the customer what is wrong. */
  function checkEntry(): boolean {
    // Measures the formatted text, separators included. This test comes first, so an amount that
    // is too long gets this alert even if it has another problem too. Both branches clear the
    // field after the customer's answer.
    if (writeMoney(amountEntry).length > MAX_LENGTH_CHARACTERS_FORM_ITEM_MONEY_TYPE)
      KovAlert.alert(INVALID_CURRECY_VALUE_INPUT_IN_FORM_ITEM, 'INFO', undefined, clearEntry);
    else if (problem) void explain(problem).then(clearEntry);
    else return true;
    return false;
  }

  async function proceed() {
    if (!checkEntry()) return;
    const title = problemOfPayment(payment);
    if (title) return void explain(title);
    // The request is spread first, so the fields below it win over any of the same name. The
    // fallback to 0 isn't reached here, since problemOfPayment already stopped a payment without a
    // frequency.
    const conditions: ChosenConditions = {
      ...request,
      codigoLinhaCredito: line.codigoLinhaCredito,
      valorFinanciado: Money.reais(amountToBeFinanced),
      codigoPeriodicidadeReposicao: selectedPeriodicityCondition?.codigoPeriodicidadeReposicao ?? 0,
      indicadorPagamentoEncargoCarencia: flag(payChargesInTheGracePeriod),
      quantidadeParcelaReposicao: payment.numberOfInstallment,
      dataPrimeiraParcela: withDots(payment.firstInstallmentDate),
    };
    // Without a result the scene stays open, with the customer's choices still in state.
    const simulated = await run(() => requestSimulationCredit(conditions));
    if (simulated) void next({ conditions, simulated });
  }

  return (
    <RuralPage
      heading={SIMULATION}
      progress={70}
      step={line.nomeLinhaCredito}
      title={CHOOSE_CREDIT_LINE_CONDITIONS_SCENE_TITLE}
      footer={
        <>
          <SimpleLine label={AMOUNT_FINANCED_LABEL} value={writeMoney(amountToBeFinanced)} />
          <Button label={PROCEED_BUTTON_LABEL} onPress={() => void proceed()} />
        </>
      }
    >
      <CentsField
        name="amountEntry"
        label="Quanto você paga de entrada?"
        hint={`De um total de ${writeMoney(itemValue)}`}
        cents={amountEntry}
        onChange={setAmountEntry}
        onBlur={checkEntry}
      />
      <SelectField
        label="Periodicidade do pagamento"
        optionsList={periodicityOptions(line)}
        value={String(selectedPeriodicityCondition?.codigoPeriodicidadeReposicao ?? 0)}
        onSelect={(id: string) => {
          // Option ids are texts and the codes are compared as such. If no condition matches, as
          // with the placeholder, paymentBy gets undefined and returns a payment without charge
          // terms, which hides the fields below.
          const chosen = line.condicaoPeriodicidade.find((each) => String(each.codigoPeriodicidadeReposicao) === id);
          setPayment(paymentBy(chosen, payChargesInTheGracePeriod));
        }}
      />
      {charge && (
        <>
          <CardRows>
            <Switch
              label="Pagar os encargos na carência"
              description="Os juros até a primeira parcela são pagos antes dela, e as parcelas ficam menores."
              value={payChargesInTheGracePeriod}
              onValueChange={(isOn) => setPayment(paymentBy(selectedPeriodicityCondition, isOn))}
            />
          </CardRows>
          <NumberField
            label="Número de parcelas"
            value={payment.numberOfInstallment || ''}
            disabled={charge.quantidadeParcelasReposicaoUnica}
            onChange={({ value }) => setPayment((current) => ({ ...current, numberOfInstallment: value }))}
          />
          <DayField
            label="Primeira parcela"
            value={payment.firstInstallmentDate}
            first={withSlashes(charge.dataMinimaPrimeiraParcela)}
            last={withSlashes(charge.dataMaximaPrimeiraParcela)}
            onChange={(day) => setPayment((current) => ({ ...current, firstInstallmentDate: day }))}
          />
        </>
      )}
    </RuralPage>
  );
}

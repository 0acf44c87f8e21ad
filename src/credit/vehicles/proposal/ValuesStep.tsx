import { useAnswer } from '@/core/query';
import { inReais, Money, writeMoney } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { CentsField } from '@/journeys/amounts/CentsField';
import { DayField } from '@/journeys/day/DayField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source/bankDay';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { checkSkipped, skippableMonths } from '../../contracting/schedule/firstDue';
import { CreditPage } from '../../shared/CreditPage';
import { VehicleFinancingTexts } from '../constants';
import { lineCodeOf } from '../figures';
import { getMarketValue } from '../operations';
import { type Draft, hasChosen, vehicleFlow } from './flow';
import { indicatorOf, nameOf, vehicleOf } from './pickers';

/** Only a hint for the customer, so errors are ignored. */
function useMarketValue(draft: Draft) {
  const asked = { ...vehicleOf(draft.vehicle), indicator: indicatorOf(draft.isNewVehicle), creditLine: lineCodeOf(draft) };
  return useAnswer(getMarketValue, asked, { enabled: hasChosen(draft) }).data?.marketValue;
}

export default function ValuesStep(props: FlowProps) {
  const { draft, change, next } = useFlow(vehicleFlow, props);
  const marketValue = useMarketValue(draft);
  const downPayment = Money.minus(draft.vehicleValue, draft.financingValue);
  const problem = checkSkipped(draft);

  function confirm() {
    if (downPayment < 0) KovAlert.alert('O valor do financiamento deve ser menor que o valor do veículo', 'INFO');
    else if (!problem) void next();
  }
  return (
    <CreditPage
      heading={VehicleFinancingTexts.HEADING}
      progress={40}
      title="Quanto você quer financiar?"
      text={hasChosen(draft) ? nameOf(draft.vehicle) : undefined}
      onSubmit={confirm}
      footer={<Button label="Ver parcelas" onPressFormBehavior="submit" />}
    >
      <CentsField
        name="kovformitemVehicleValue"
        label="Valor do veículo"
        hint={marketValue ? `Valor de mercado: ${inReais(marketValue)}` : undefined}
        cents={draft.vehicleValue}
        missing="Informe o valor do veículo."
        onChange={(vehicleValue) => change({ vehicleValue })}
      />
      <CentsField
        name="kovformitemFinancingValue"
        label="Valor a financiar"
        hint={draft.financingValue > 0 && downPayment > 0 ? `Você dá ${writeMoney(downPayment)} de entrada.` : undefined}
        cents={draft.financingValue}
        missing="Informe quanto você quer financiar."
        onChange={(financingValue) => change({ financingValue })}
      />
      <DayField
        name="firstDue"
        label="Vencimento da primeira parcela"
        required
        first={bankDay(1)}
        value={draft.firstDue}
        onChange={(firstDue) => change({ firstDue })}
      />
      <SelectField
        name="skipped"
        label="Meses sem parcela (opcional)"
        multipleSelection
        optionsList={skippableMonths}
        value={new Set(draft.skipped.map(String))}
        error={problem}
        onSelect={(ids: Set<string>) => change({ skipped: [...ids].map(Number) })}
      />
    </CreditPage>
  );
}

/*
 * Asks for the day of the first instalment and the number of instalments. The day is limited by
 * the offer's repayment condition, and the options for the number are loaded for the current
 * draft. Both choices go into the draft, and the button waits until both are there.
 */
import { withSlashes } from '@/core/date';
import { writeMoney } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { DayField } from '@/journeys/day/DayField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { conditionOf, loanOf } from '../draft';
import { workingCapitalFlow } from '../flow';
import { GiroPage } from '../GiroPage';
import { useInstalmentOptions } from './simulation';

export default function InstallmentsGiro(props: FlowProps) {
  const { draft, change, next } = useFlow(workingCapitalFlow, props);
  const condition = conditionOf(draft.offer);
  // The options have to be in ascending order, because the last one that isn't above the chosen
  // number is taken. If 24 was chosen and only 1 to 12 are left, 12 is shown.
  const query = useInstalmentOptions(draft);
  // Another day may allow fewer instalments than were chosen.
  const chosen = query.data?.findLast(({ id }) => Number(id) <= draft.numberParcelSelected) ?? query.data?.at(0);
  // Saves the number that is shown, since the draft may still hold a higher one that is no longer
  // allowed. The button is disabled without an option, so NaN can't get into the draft.
  const goOn = () => void next({ numberParcelSelected: Number(chosen?.id) });
  return (
    <GiroPage
      progress={25}
      title={`Como quer pagar ${writeMoney(loanOf(draft))}?`}
      footer={<Button label="Continuar" disabled={!chosen || !draft.selectedDate} onPress={goOn} />}
    >
      <DayField
        label="Primeira parcela"
        value={draft.selectedDate}
        first={withSlashes(condition.dataMinimoPrimeiroParcelaReposicao)}
        last={withSlashes(condition.dataMaximoPrimeiroParcelaReposicao)}
        onChange={(selectedDate) => change({ selectedDate })}
      />
      <Loaded query={query} what="as parcelas">
        {(options) => (
          <SelectField
            label="Quantidade de parcelas"
            optionsList={options}
            value={chosen?.id}
            onSelect={(id) => change({ numberParcelSelected: Number(id) })}
          />
        )}
      </Loaded>
    </GiroPage>
  );
}

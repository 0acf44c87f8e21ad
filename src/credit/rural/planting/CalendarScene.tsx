/*
 * Shows the planting calendar from the draft and lets the customer change its dates. The dates are
 * held in local state in the bank's dotted format, and are turned to slashes just for display.
 * Continuing checks them with `problemOf`, saves them and then passes the updated calendar to the
 * next step.
 */
import { useState } from 'react';
import { withDots, withSlashes } from '@/core/date';
import { isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { DayField } from '@/journeys/day/DayField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { ruralFlow } from '../proposal/flow';
import { writeQuantity } from '../quantities';
import { RuralPage } from '../RuralPage';
import { problemOf } from './calendar';
import { type PlantingCalendar, type PlantingDates, requestEditPlantingCalendar } from './operations';

/**
 * Picks out the four dates, so that spreading them into the request doesn't send the calendar's
 * names, area and flags along.
 */
const datesOf = ({
  dataInicioPlantio,
  dataFimPlantio,
  dataInicioColheita,
  dataFimColheita,
}: PlantingCalendar): PlantingDates => ({
  dataInicioPlantio,
  dataFimPlantio,
  dataInicioColheita,
  dataFimColheita,
});

export default function CalendarScene(props: FlowProps) {
  const { draft, next } = useFlow(ruralFlow, props);
  const { numeroProposta, isPecuario, calendar } = draft;
  const [dates, setDates] = useState(calendar && datesOf(calendar));
  // Must stay below the hooks, which React needs to run in the same order on every render.
  if (!calendar || !dates) return null;

  async function proceed() {
    // TypeScript doesn't carry the check above into a function declaration, so it is repeated
    // here.
    if (!calendar || !dates) return;
    // Compares all four dates, including those whose fields are hidden. With sowing from day 1 to
    // day 31, a harvest that starts on day 1 is refused, but one from day 2 passes, so the two may
    // overlap.
    const problem = problemOf(dates);
    if (problem) return KovAlert.alert(problem, 'INFO');
    const isRecorded = await run(() => requestEditPlantingCalendar({ numeroProposta, ...dates }));
    // The new dates go over the old ones, while the item, area and flags are kept.
    if (isRecorded) void next({ calendar: { ...calendar, ...dates } });
  }
  const day = (name: keyof PlantingDates, label: string) => (
    <DayField
      key={name}
      name={name}
      label={label}
      required
      value={withSlashes(dates[name])}
      onChange={(changed) => setDates({ ...dates, [name]: withDots(changed) })}
    />
  );

  // The interval is read from `dates`, so it follows the edits. Planting and harvest fields have
  // separate flags, and the dates of a hidden section are sent unchanged.
  return (
    <RuralPage
      progress={20}
      title="Quando você planta e colhe?"
      onSubmit={() => void proceed()}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Details
        details={[
          {
            label: calendar.nomeItem,
            value: `${writeQuantity(calendar.valorAreaQuantidadeItem, isPecuario)} ${calendar.nomeUnidadeMedida}`,
          },
          ...(isYes(calendar.indicadorExibirIntervaloData)
            ? [
                {
                  label: 'Do plantio à colheita',
                  value: `${withSlashes(dates.dataInicioPlantio)} a ${withSlashes(dates.dataFimColheita)}`,
                },
              ]
            : []),
        ]}
      />
      {isYes(calendar.indicadorExibirDataPlantio) && (
        <>
          <SectionHeading>Plantio</SectionHeading>
          {day('dataInicioPlantio', 'Início do plantio')}
          {day('dataFimPlantio', 'Fim do plantio')}
        </>
      )}
      {isYes(calendar.indicadorExibirDataColheita) && (
        <>
          <SectionHeading>Colheita</SectionHeading>
          {day('dataInicioColheita', 'Início da colheita')}
          {day('dataFimColheita', 'Fim da colheita')}
        </>
      )}
    </RuralPage>
  );
}

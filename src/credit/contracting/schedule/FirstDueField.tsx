import { DateUtil } from '@/core/date';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { DayField } from '@/journeys/day/DayField';
import { DayPicker } from '@/journeys/day/DayPicker';
import { GracePeriodType } from '../../lines/codes';
import { DateUtilDotToBar, SHOWN_DAY } from '../../shared/format';
import { type Draft, lineOf } from '../draft';
import { choosesDayOnly, dueOn, getDuePeriod } from './firstDue';

const label = 'Vencimento da primeira parcela';

/** Asks for the part of the first due date that the customer may choose: the day, the month or both. */
export function FirstDueField({ draft, onChange }: { draft: Draft; onChange(change: Partial<Draft>): void }) {
  const line = lineOf(draft);
  // Instalments depend on the date, so the chosen term is reset.
  const change = (due: Partial<Draft>) => onChange({ ...due, deadline: undefined });

  if (choosesDayOnly(line)) {
    const hint = 'Selecione o dia do vencimento';
    return <DayPicker label="Dia do vencimento" hint={hint} value={draft.dueDay} onChange={(dueDay) => change({ dueDay })} />;
  }
  if (line.codigoTipoCarencia === GracePeriodType.MM_AAAA) {
    const months = getDuePeriod(line).map((due) => ({
      id: DateUtil.format(due, SHOWN_DAY),
      label: DateUtil.format(due, 'MM/YYYY'),
    }));
    return (
      <SelectField
        label={label}
        selectionLabel="Selecione uma data"
        hint={`Escolha entre os meses ${months[0]?.label} e ${months.at(-1)?.label}.`}
        optionsList={months}
        value={months.find((month) => month.label === draft.firstDue?.slice(3))?.id}
        onSelect={(day: string) => change(dueOn(day))}
      />
    );
  }
  const [first, last] = [line.dataMinimoPrimeiroParcela, line.dataMaximoPrimeiroParcela].map(DateUtilDotToBar);
  return (
    <DayField
      label={label}
      hint={first && last ? `Você pode escolher entre ${first} e ${last}.` : 'Selecione a data da primeira parcela'}
      value={draft.firstDue ?? ''}
      first={first}
      last={last}
      onChange={(day) => change(dueOn(day))}
    />
  );
}

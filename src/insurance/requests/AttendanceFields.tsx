import { customerText } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { DayField } from '@/journeys/day/DayField';
import { Loaded } from '@/journeys/pages/Loaded';
import { bankDay } from '@/journeys/source';
import { fetchFirstAttendance, fetchPeriods } from './operations';
import { isWeekend, remainingPeriodsOfDay, writePeriod } from './periods';
import type { Attendance } from './records';

interface Props {
  serviceCode: string;
  value: Partial<Attendance>;
  /** If the day changes, the period must be chosen again. */
  onChange(value: Partial<Attendance>): void;
}

/**
 * The day and time for a visit. The form can't be submitted without both. If the first possible day can't be loaded, customers choose
 * one themselves.
 */
export function AttendanceFields({ serviceCode: codigoServico, value, onChange }: Props) {
  const first = useAnswer(fetchFirstAttendance, { codigoServico });
  const data = value.data ?? first.data?.data ?? '';
  const isFirst = first.data?.data === data;
  const isInvalid = Boolean(data) && !isFirst && isWeekend(data);
  const other = useAnswer(fetchPeriods, { codigoServico, data }, { enabled: Boolean(data) && !isInvalid && !isFirst });
  const periods = isFirst || !data ? first : other;
  const open = periods.data && remainingPeriodsOfDay(periods.data.periodos ?? [], data);
  const failure =
    periods === first ? 'Não foi possível obter a data e períodos iniciais' : 'Não foi possível obter os períodos para esta data';
  const problem = isInvalid ? 'Data inválida' : open?.length === 0 ? 'Não há mais horários neste dia' : undefined;

  return (
    <>
      <DayField
        name="day"
        label="Dia da visita"
        hint="De segunda a sexta"
        required
        value={data}
        first={first.data?.data ?? bankDay()}
        error={problem}
        // The times of a new day are still being loaded when its field is left.
        inlineValidation={false}
        customValidation={() => problem ?? (open || !data ? '' : 'Falta escolher o horário')}
        onChange={(day) => onChange({ data: day })}
      />
      {!problem && (
        <Loaded query={{ ...periods, data: open }} isPart why={(error) => `${failure}\n${customerText(error)}`}>
          {(offered) => (
            <RadioButtonGroup
              name="period"
              label="Horário"
              required
              options={offered.map((period) => ({ id: period.inicio, label: writePeriod(period) }))}
              selectedId={value.periodo?.inicio}
              onSelect={(id) => onChange({ data, periodo: offered.find(({ inicio }) => inicio === id) })}
            />
          )}
        </Loaded>
      )}
    </>
  );
}

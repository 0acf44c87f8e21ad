import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { DayField } from '@/journeys/day/DayField';
import { Loaded } from '@/journeys/pages/Loaded';
import { explained } from '../kit/failures';
import { fetchFirstAttendance, fetchPeriods } from './operations';
import { isWeekend, remainingPeriodsOfDay, writePeriod } from './periods';
import type { Attendance } from './records';

interface Props {
  serviceCode: string;
  value: Partial<Attendance>;
  /** If the day changes, the period must be chosen again. */
  onChange(value: Partial<Attendance>): void;
}

const findFirst = (asked: { codigoServico: string }) =>
  explained('Não foi possível obter a data e períodos iniciais. ', fetchFirstAttendance(asked));

const findPeriods = (asked: { codigoServico: string; data: string }) =>
  explained('Não foi possível obter os períodos para esta data. ', fetchPeriods(asked));

/** The day and time for a visit. The form can't be submitted without both. */
export function AttendanceFields({ serviceCode: codigoServico, value, onChange }: Props) {
  const first = useAnswer(findFirst, { codigoServico });
  const data = value.data ?? first.data?.data ?? '';
  const isFirst = first.data?.data === data;
  const isInvalid = Boolean(data) && !isFirst && isWeekend(data);
  const other = useAnswer(findPeriods, { codigoServico, data }, { enabled: Boolean(data) && !isInvalid && !isFirst });
  const periods = (isFirst ? first : other).data?.periodos;
  const open = periods && remainingPeriodsOfDay(periods, data);
  const problem = isInvalid ? 'Data inválida' : open?.length === 0 ? 'Não há mais horários neste dia' : undefined;

  return (
    <Loaded query={first}>
      {(earliest) => (
        <>
          <DayField
            name="day"
            label="Dia da visita"
            hint="De segunda a sexta"
            required
            value={data}
            first={earliest.data}
            error={problem}
            customValidation={() => problem ?? (open ? '' : 'Aguarde os horários deste dia')}
            onChange={(day) => onChange({ data: day })}
          />
          {!problem && (
            <Loaded query={{ ...other, data: open }} isPart empty="drawn">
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
      )}
    </Loaded>
  );
}

import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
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

/** The day and time for a visit. The form can't be submitted without both. */
export function AttendanceFields({ serviceCode: codigoServico, value, onChange }: Props) {
  const agenda = ['attendance', codigoServico];
  const first = useQuery(
    {
      queryKey: agenda,
      queryFn: () => explained('Não foi possível obter a data e períodos iniciais. ', fetchFirstAttendance({ codigoServico })),
      gcTime: 0,
    },
    queryClient,
  );
  const data = value.data ?? first.data?.data ?? '';
  const isInvalid = Boolean(data) && isWeekend(data);
  const periods = useQuery(
    {
      queryKey: [...agenda, data],
      enabled: Boolean(data) && !isInvalid,
      queryFn: async () =>
        first.data?.data === data
          ? first.data.periodos
          : (await explained('Não foi possível obter os períodos para esta data. ', fetchPeriods({ codigoServico, data })))
              .periodos,
      gcTime: 0,
    },
    queryClient,
  );
  const open = periods.data && remainingPeriodsOfDay(periods.data, data);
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
            <Loaded query={{ ...periods, data: open }} shapes={1}>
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

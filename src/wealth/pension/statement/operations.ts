import { DateUtil } from '@/core/date';
import { pension } from '../shared/answers';
import type { OfPlan } from '../shared/operations';
import type { OfPerson } from '../shared/withCpf';

interface PensionMovement {
  data: string;
  descricao: string;
  valor: number;
}

/** A period is a year. For years without movements, the answer is just "200". */
export const movimentListRequest = pension.get<
  OfPerson & OfPlan & { periodo: string },
  PensionMovement[],
  PensionMovement[] | '200'
>('v1/matriculas/{matricula}/movimentos', { read: (answer) => (answer === '200' ? [] : answer) });

/** Groups the movements by month, newest month first. Within a month, the order stays the same. */
export function monthsOf(movements: PensionMovement[]) {
  return Array.from({ length: 12 }, (_, month) => ({
    nameMonth: DateUtil.convertNumberToMonthName(month).toUpperCase(),
    items: movements.filter(({ data }) => Number(DateUtil.format(data, 'M')) === month + 1),
  }))
    .filter(({ items }) => items.length > 0)
    .reverse();
}

import { DateUtil } from '@/core/date';
import { upperFirst } from '@/core/text';
import { RecordRow } from '@/journeys/lists/RecordRow';
import type { CardSection } from '@/journeys/lists/SectionCards';
import { sectionsOf } from '@/journeys/lists/sections';
import { useAmounts } from '../frame/useAmounts';
import type { Atividade } from './operations';

/** One entry of an account. */
export function AtividadeRow({ entry, moeda }: { entry: Atividade; moeda: string }) {
  const write = useAmounts();
  const { descricao, nomeContraparte, valor } = entry;
  return (
    <RecordRow title={descricao} lines={[[nomeContraparte]]} amount={write(valor, moeda)} tone={valor < 0 ? 'debit' : 'credit'} />
  );
}

/** Groups the entries by day, keeping their order. */
export function byDay(entries: Atividade[], idioma: string): CardSection<Atividade>[] {
  const write = new Intl.DateTimeFormat(idioma, { weekday: 'long', day: 'numeric', month: 'long' });
  // In Portuguese, weekdays begin with a small letter, but headings with a capital one.
  const titleOf = ({ data }: Atividade) => data && upperFirst(write.format(DateUtil.newDate(data)));
  return sectionsOf(entries, { keyOf: ({ data }) => data, titleOf });
}

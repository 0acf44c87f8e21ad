import { useState } from 'react';
import { today } from '@/design-system/calendar/months';
import { DateField } from '@/design-system/components/calendar/DateField';
import { Note } from '@/journeys/pages/Note';
import { sortingOf } from '../categories/CategoryField';
import { keyOf } from '../entries/entry';
import { reachOf } from '../period/period';
import type { FinanceProps } from '../shared/leave';
import { addEntry } from './addEntry';
import { EntryForm } from './EntryForm';
import { type InsertParams, insertParams } from './openInsertEvent';
import type { Written } from './operations';

/** For income or expenses that no bank knows about, for example in cash. */
export default function InsertEvent({ navigation, route }: FinanceProps<{ params: InsertParams; source?: string }>) {
  // A link from the bank brings nothing. What customers add by hand are mostly expenses.
  const [known] = useState(() => route.params.params ?? insertParams('2'));
  const nature = known.id === '1' ? 'C' : 'D';
  const [day, setDay] = useState(known.selectedDate ?? today());
  // Entries on other days would never be shown.
  const { firstDay, lastDay } = reachOf();

  async function save(written: Written) {
    const entry = {
      ...written,
      codigoNaturezaContabilTransacao: nature,
      dataTransacao: day,
      timestampSolicitacaoSincronizacao: known.timestampSynchronization,
      listaInstituicaoParticipante: known.listaInstituicaoParticipante,
    } as const;
    const added = await addEntry(entry, () => navigation.push('EventsStatement'));
    // Replaces the form, so that the customer doesn't return to it.
    if (added) navigation.replace('Details', { event: keyOf(added.answer) });
  }

  return (
    <EntryForm
      header={nature === 'C' ? 'Nova receita' : 'Nova despesa'}
      nature={nature}
      // If the customer comes from a subcategory for expenses, it can't be used for income.
      initialSorting={known.codigoNaturezaContabilCategoria === nature ? sortingOf(known, nature) : undefined}
      button={nature === 'C' ? 'Adicionar receita' : 'Adicionar despesa'}
      onSave={save}
    >
      <DateField name="day" label="Data" required value={day} minDate={firstDay} maxDate={lastDay} onChange={setDay} />
      <Note>Este lançamento aparece só nas suas finanças. Nenhum dinheiro entra ou sai da sua conta.</Note>
    </EntryForm>
  );
}

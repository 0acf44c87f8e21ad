/*
 * Turns an entry into the texts, tone and press actions of a money row. Being memoized, it renders
 * again for new props only if the entry or the navigation object is a different one, so entries
 * must be replaced and not mutated.
 */
import { memo } from 'react';
import type { Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { categoryLook } from '../categories/look';
import { recategorize } from '../categories/recategorize';
import { centsOf, type FinanceEntry, isScheduled, keyOf, toneOf } from './entry';
import { MoneyRow } from './MoneyRow';
import { bankName, elsewhereText, withSign } from './texts';

interface Props {
  entry: FinanceEntry;
  /** Without it, the row can't be pressed. */
  navigation?: Navigation;
}

/** Pressing the row opens the entry, pressing its icon the subcategories. */
export const EntryRow = memo(function EntryRow({ entry, ...props }: Props) {
  const isAhead = isScheduled(entry);
  // Dropping navigation here disables both the row and its icon button for payments that are still
  // ahead, whatever the caller passes.
  const navigation = isAhead ? undefined : props.navigation;
  // Hidden wins over credit or debit in the tone, so the amount is struck through, and the row
  // also gets a note.
  const isHidden = isYes(entry.indicadorOcultarTransacao);
  return (
    <MoneyRow
      {...categoryLook(entry.codigoGrupoCategoriaTransacao, entry.codigoCorGrupoCategoria)}
      title={entry.textoDescricaoTransacao}
      notes={[
        elsewhereText(entry) || bankName(entry),
        isHidden && 'Oculto',
        isAhead && !/agendad/i.test(entry.textoDescricaoTransacao) && 'Agendado',
      ]}
      amount={withSign(centsOf(entry))}
      tone={isHidden ? 'muted' : toneOf(entry)}
      onPress={navigation && (() => navigation.navigate('Details', { event: keyOf(entry) }))}
      iconAction={
        navigation && {
          label: `Categoria de ${entry.textoDescricaoTransacao}: ${entry.nomeGrupo ?? 'alterar'}`,
          // The promise is discarded, so the row neither waits for the outcome nor handles a
          // rejection.
          onPress: () => void recategorize(entry),
        }
      }
    />
  );
});

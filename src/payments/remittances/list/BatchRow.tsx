/*
 * Draws a batch as a row, with a checkbox as long as it isn't released. The parent owns the
 * selection, and this component only reports taps.
 */
import { countOf, inReais } from '@/core/text';
import { MarkableRow } from '@/journeys/lists/MarkableRow';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { awaitsMySignature, isReleased } from '../record/rules';
import type { Batch } from '../record/types';

interface Props {
  batch: Batch;
  isChosen: boolean;
  onToggle(): void;
  onOpen(): void;
}

/** The checkbox selects the batch, the rest of the row opens it. */
export function BatchRow({ batch, isChosen, onToggle, onOpen }: Props) {
  // If this is false for an unreleased batch, the row says “Você já assinou” and its checkbox is
  // disabled.
  const maySign = awaitsMySignature(batch);
  const row = (
    <RecordRow
      hasArrow
      title={batch.descricaoLote}
      amount={inReais(batch.valorLancamentos)}
      lines={[
        [countOf(batch.quantidadeLancamentos, 'pagamento')],
        [maySign || isReleased(batch) ? batch.situacao : 'Você já assinou'],
      ]}
      onPress={onOpen}
    />
  );
  // Nothing is left to select here.
  if (isReleased(batch)) return row;
  return (
    <MarkableRow label={batch.descricaoLote} isMarked={isChosen} disabled={!maySign} onMark={onToggle}>
      {row}
    </MarkableRow>
  );
}

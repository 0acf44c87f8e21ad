/*
 * Asks which parts of a divided entry to remove, sends the deletion and reports back whether it
 * went through. The sheet resolves to the ticked ids, which are then combined with the key of the
 * original entry into a single request. Closing the sheet without an answer ends the flow before
 * anything is sent.
 */
import { useState } from 'react';
import { inReais } from '@/core/text';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { inSheet } from '@/journeys/asking/inSheet';
import { run } from '@/journeys/task/run';
import type { InRequest } from '../entries/entry';
import { financeClick } from '../shared/tracking';
import { type Division, onDeleteDivisions, originalOf } from './operations';

function Choice({ divisions, onConfirm }: { divisions: Division[]; onConfirm(ids: string[]): void }) {
  const options = divisions.map((division) => ({
    id: String(division.numeroTransacaoDivisao),
    label: division.textoDescricaoTransacaoDivisao,
    value: inReais(division.valorTransacaoDivisao),
  }));
  // The initializer runs only on the first render. A lone division starts ticked, so the button
  // works at once; with several, nothing is ticked and the button stays disabled until the
  // customer chooses, so an empty list is never confirmed.
  const [ids, setIds] = useState(() => new Set(options.length === 1 ? [options[0].id] : []));
  return (
    <>
      <CheckboxGroup borderless accessibilityLabel="Divisões" options={options} checkedIds={ids} onCheck={setIds} />
      <Button
        label="EXCLUIR"
        kind="critical"
        disabled={ids.size === 0}
        onPress={() => onConfirm([...ids])}
        style={{ marginTop: 24 }}
      />
    </>
  );
}

/** Adds the parts' amounts back to the original entry. Returns whether any parts were removed. */
export async function removeDivisions(entry: InRequest, divisions: Division[]): Promise<boolean> {
  const title = divisions.length > 2 ? 'Qual lançamento deseja excluir?' : 'Deseja excluir o lançamento?';
  const ids = await inSheet<string[]>({ title }, (answer) => <Choice divisions={divisions} onConfirm={answer} />);
  if (!ids) return false;
  const done = await run(() =>
    onDeleteDivisions({
      ...originalOf(entry),
      listaNumeroTransacaoDivisao: ids.map((id) => ({ numeroTransacaoDivisao: Number(id) })),
      quantidadeOcorrenciaListaNumeroTransacaoDivisao: ids.length,
    }),
  );
  if (done) financeClick('DIVISAO||EXCLUIR_DIVISAO');
  // Only undefined counts as not removed, so an answer without content, such as an empty object,
  // still gives true.
  return done !== undefined;
}

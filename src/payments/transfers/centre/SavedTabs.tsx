/*
 * Provides the lists of recent and favourite transfers, both built from SavedLine and both
 * reporting a press through onSelect. Each reads its own records with useRecords and shares the
 * search by name. Favourites also have a delete button, which asks first and then deletes inside
 * run.
 */
import { showToast } from '@/design-system/components/overlay/showToast';
import { IconButton } from '@/design-system/components/press/IconButton';
import { ask } from '@/journeys/asking/ask';
import { RecordList } from '@/journeys/lists/RecordList';
import { type Records, useRecords } from '@/journeys/lists/records';
import { run } from '@/journeys/task/run';
import { deleteFavoriteTransfer } from '../operations';
import { SavedLine } from './SavedLine';
import { favoriteTransfers, lastTransfers, type SavedTransfer } from './saved';

interface Props {
  onSelect(transfer: SavedTransfer): void;
}

const byName = { placeholder: 'Busque pelo nome', textsOf: ({ name }: SavedTransfer) => [name] };
/**
 * While records are missing or empty there is nothing to search, so the list gets no search field.
 */
const searchIn = ({ records }: Records<SavedTransfer>) => (records?.length ? byName : undefined);

export function LastTransfersTab({ onSelect }: Props) {
  const list = useRecords(lastTransfers);
  return (
    <RecordList
      list={list}
      search={searchIn(list)}
      empty={{ iconName: 'clock', title: 'Nenhuma transferência recente', text: 'Quem receber de você aparece aqui.' }}
      renderRow={(transfer) => <SavedLine transfer={transfer} onSelect={onSelect} />}
    />
  );
}

/**
 * The default name only fills the question, so that a favourite without a name still gives a whole
 * sentence.
 */
async function remove({ id, name = 'Este favorito' }: SavedTransfer) {
  const agreed = await ask({
    lead: 'Favoritos',
    title: 'Remover este favorito?',
    text: `${name} sai da sua lista. Transferências agendadas continuam valendo.`,
    yes: 'Remover favorito',
    no: 'Cancelar',
  });
  // Nothing has been sent up to here, so declining leaves the favourite as it was.
  if (!agreed) return;
  // The message waits for the deletion: if that fails, the toast is skipped and the error goes to
  // run.
  await run(async () => {
    await deleteFavoriteTransfer({ acao: id });
    showToast({ message: 'Removido dos favoritos.' });
  });
}

/**
 * The delete button sits in the line's action, apart from onSelect. Its label includes the name so
 * that a screen reader can tell the buttons apart.
 */
export function FavoriteTransfersTab({ onSelect }: Props) {
  const list = useRecords(favoriteTransfers);
  return (
    <RecordList
      list={list}
      search={searchIn(list)}
      empty={{ iconName: 'star', title: 'Nenhuma transferência favorita' }}
      renderRow={(transfer) => (
        <SavedLine
          transfer={transfer}
          onSelect={onSelect}
          action={
            <IconButton
              iconProps={{ name: 'ui-delete' }}
              accessibilityLabel={`Remover ${transfer.name ?? 'favorito'}`}
              onPress={() => void remove(transfer)}
              style={{ alignSelf: 'center' }}
            />
          }
        />
      )}
    />
  );
}

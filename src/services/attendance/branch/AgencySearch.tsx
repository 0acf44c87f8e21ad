import { useState } from 'react';
import { SearchField } from '@/design-system/components/field/SearchField';
import { Button } from '@/design-system/components/press/Button';
import { run } from '@/journeys/task/run';
import { type Agency, getAgencySearch } from '../operations';
import { locate } from './findAgencies';

/** Undefined after an error, which the customer sees. Works without the phone's position. */
export const searchAgencies = (textoPesquisa: string, codTipoAtendimento: number): Promise<Agency[] | undefined> =>
  run(async () => getAgencySearch({ ...(await locate()), textoPesquisa, codTipoAtendimento }));

/** The button only appears for another text than the one searched for. */
export function AgencySearch({ searched = '', onSearch }: { searched?: string; onSearch(text: string): Promise<void> }) {
  const [typed, setTyped] = useState(searched);
  const text = typed.trim();
  const search = () => void (text && onSearch(text));
  return (
    <>
      <SearchField placeholder="Nome, bairro ou cidade" value={typed} onChangeText={setTyped} onSubmitEditing={search} />
      {text !== searched && <Button label="Buscar agências" kind="secondary" onPress={search} />}
    </>
  );
}

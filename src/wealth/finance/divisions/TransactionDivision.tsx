import { inReais, writeReais } from '@/journeys/amounts/writeReais';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { sortingOf } from '../categories/CategoryField';
import type { InRequest } from '../entries/entry';
import { EntryForm } from '../insert/EntryForm';
import { change } from '../shared/change';
import type { ScreenProps } from '../shared/leave';
import { DivisionHeader, DivisionScreen, useDivided } from './DivisionScreen';
import { insertDivision, originalOf, restOf } from './operations';

/** `divisionRest` comes from the list of divisions, which then lies below. */
type Params = InRequest & { divisionRest?: number };

/** A part of an entry gets a description and a category of its own. */
export default function TransactionDivision({ navigation, route }: ScreenProps<Params>) {
  const { divisionRest, ...entry } = route.params as Params;
  const query = useDivided(entry);
  const divided = query.data;
  if (!divided) {
    return (
      <DivisionScreen title="Nova divisão">
        <Loaded query={query}>{() => null}</Loaded>
      </DivisionScreen>
    );
  }
  const rest = restOf(divided);
  const nature = divided.codigoNaturezaContabilTransacao;

  return (
    <EntryForm
      header={<DivisionHeader title="Nova divisão" />}
      nature={nature}
      initialSorting={sortingOf(divided, nature)}
      most={rest}
      button="Salvar divisão"
      onSave={async (written) => {
        if (!(await change(() => insertDivision({ ...originalOf(entry), ...written })))) return;
        if (divisionRest === undefined) navigation.replace('TransactionDivisionDetail', entry);
        else navigation.goBack();
      }}
      top={
        <Details
          details={[
            { label: divided.textoDescricaoTransacaoOriginal, value: inReais(divided.valorTransacaoOriginal) },
            { label: 'Resta', value: writeReais(rest) },
          ]}
        />
      }
    />
  );
}

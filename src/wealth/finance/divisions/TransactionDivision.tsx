/*
 * Loads an entry with its existing parts, works out what is left, and offers a form limited to
 * that amount. Saving sends the part through `order`, together with a way to recognise it in a
 * newly loaded list. Afterwards the customer ends up at the list of parts, whichever way they
 * came.
 */
import { inReais, Money, writeMoney } from '@/core/text';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { sortingOf } from '../categories/CategoryField';
import type { InRequest } from '../entries/entry';
import { EntryForm } from '../insert/EntryForm';
import type { FinanceProps } from '../shared/leave';
import { DivisionHeader, DivisionScreen, useDivided } from './DivisionScreen';
import { fetchTransactionDivision, insertDivision, onlyKey, originalOf, restOf } from './operations';

/** `divisionRest` is set if the customer comes from the list of parts. */
type Params = InRequest & { divisionRest?: number };

/** Splits off a part of an entry, which gets its own description and subcategory. */
export default function TransactionDivision({ navigation, route }: FinanceProps<Params>) {
  // Only the presence of `divisionRest` matters here. The limit comes from the loaded parts, which
  // may be newer than the amount passed along.
  const { divisionRest, ...entry } = route.params as Params;
  const query = useDivided(entry);
  const divided = query.data;
  // The form needs the rest, the nature and the first sorting when it appears, so it isn't
  // rendered before the data is there.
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
        // A part in the list is taken for the one just sent if description, group and amount
        // agree. The amounts are compared in cents, so that tiny fractions in the decimals can't
        // make equal amounts differ.
        const done = await order({
          title: `Separar ${inReais(written.valorTransacao)} de “${divided.textoDescricaoTransacaoOriginal}”`,
          leave: () => navigation.push('TransactionDivisionDetail', entry),
          send: () => insertDivision({ ...originalOf(entry), ...written }),
          ...newIn(
            async () => (await fetchTransactionDivision(onlyKey(entry))).listaDivisao,
            ({ numeroTransacaoDivisao }) => numeroTransacaoDivisao,
            (division) =>
              division.textoDescricaoTransacaoDivisao === written.textoDescricao &&
              division.codigoGrupoTransacaoDivisao === written.codigoGrupoCategoria &&
              Money.cents(division.valorTransacaoDivisao) === Money.cents(written.valorTransacao),
          ),
        });
        // Without a finished order the form stays open with what was written.
        if (!done) return;
        // Replacing the form keeps a step back from returning to a part that is already saved. If
        // the list is below already, going back to it avoids having it in the stack twice.
        if (divisionRest === undefined) navigation.replace('TransactionDivisionDetail', entry);
        else navigation.goBack();
      }}
      top={
        <Details
          details={[
            { label: divided.textoDescricaoTransacaoOriginal, value: inReais(divided.valorTransacaoOriginal) },
            { label: 'Resta', value: writeMoney(rest) },
          ]}
        />
      }
    />
  );
}

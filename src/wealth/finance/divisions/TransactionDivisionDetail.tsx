/*
 * Shows a divided entry, its parts and the rest, and lets the customer add parts or remove them.
 * All amounts shown derive from one query, so the rest and the list belong together. Adding
 * happens on another screen, while removing takes place in a sheet over this one. A removal is
 * remembered until the customer goes back, because it decides how far back they go.
 */
import { useRef, useState } from 'react';
import { inReais, Money, writeMoney } from '@/core/text';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { inSheet } from '@/journeys/asking/inSheet';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { categoryLook } from '../categories/look';
import { type InRequest, signedCents } from '../entries/entry';
import { MoneyRow } from '../entries/MoneyRow';
import { withSign } from '../entries/texts';
import { type FinanceProps, leave } from '../shared/leave';
import { financeClick } from '../shared/tracking';
import { DivisionScreen, useDivided } from './DivisionScreen';
import { type Division, onDeleteDivisions, originalOf, restOf } from './operations';

type Params = InRequest & { resetStack?: boolean };

/** A divided entry with its parts and the amount that is left. */
export default function TransactionDivisionDetail({ navigation, route }: FinanceProps<Params>) {
  // `resetStack` only concerns navigation and is taken out, so that it isn't passed on with the
  // entry.
  const { resetStack, ...entry } = route.params as Params;
  const query = useDivided(entry);
  // Until the answer arrives there are no parts and the rest is 0. Code that draws conclusions
  // from an empty list must therefore check `query.data` as well.
  const divisions = query.data?.listaDivisao ?? [];
  const rest = query.data ? restOf(query.data) : 0;
  // A ref is enough because nothing on the screen depends on it: it is read only when the customer
  // goes back. It is never reset, so one removal counts for as long as this screen exists.
  const haveDelete = useRef(false);
  // Without its parts, or after removing one, the screens below may be about something that no longer exists.
  useBack(() => {
    // An empty list counts only once it has been loaded; going back while loading is a normal step
    // back.
    const isOutdated = resetStack || haveDelete.current || (query.data && divisions.length === 0);
    // If this is the only screen in the stack there is nothing to pop to, so `leave` handles that
    // case too.
    if (isOutdated && navigation.getState().routes.length > 1) navigation.popToTop();
    else leave(navigation);
  });

  // `push` puts a new screen on top even if details of another entry are already below, as they
  // are when the customer came from there.
  const openDetail = (numeroTransacaoInstituicaoParticipante: number, codigoTransacaoInclusao: string) =>
    navigation.push('Details', {
      event: { numeroTransacaoInstituicaoParticipante, codigoTransacaoInclusao },
      fromDivisions: true,
    });

  function add() {
    financeClick('DIVISAO||ADICIONAR_DIVISAO');
    // The rest is held in cents and passed in reais, so 7450 becomes 74.5. Its presence tells the
    // form to come back here instead of opening a second list.
    navigation.navigate('TransactionDivision', { ...entry, divisionRest: Money.reais(rest) });
  }

  async function remove() {
    // The flag is set only after a successful removal. Closing the sheet or a failed request
    // leaves the way back as it was.
    if (await removeDivisions(entry, divisions)) haveDelete.current = true;
  }

  // There are no buttons before the data is there. Afterwards, adding needs a rest above 0 and
  // removing needs at least one part, so an entry that is fully divided offers only the latter.
  const footer = query.data && (
    <>
      {rest > 0 && <Button label="ADICIONAR DIVISÃO" onPress={add} />}
      {divisions.length > 0 && <Button label="EXCLUIR DIVISÕES" kind="transparent" onPress={() => void remove()} />}
    </>
  );

  return (
    <DivisionScreen title="Dividir" footer={footer}>
      <Loaded query={query}>
        {({ textoDescricaoTransacaoOriginal, valorTransacaoOriginal, codigoNaturezaContabilTransacao: nature }) => (
          <>
            <CardRows>
              <NavigationLine
                label={textoDescricaoTransacaoOriginal}
                value={withSign(signedCents(valorTransacaoOriginal, nature))}
                description={`Resta ${writeMoney(rest)}`}
                onPress={() => openDetail(entry.numeroTransacao, entry.codigoTransacaoInclusao)}
              />
            </CardRows>
            <CardRows title="Divisões" empty={{ iconName: 'banking-spendings', title: 'Este lançamento não tem divisões' }}>
              {divisions.map((division) => (
                <MoneyRow
                  key={division.numeroTransacaoDivisao}
                  {...categoryLook(division.codigoGrupoTransacaoDivisao, division.codigoCorGrupoTransacaoDivisao)}
                  title={division.textoDescricaoTransacaoDivisao}
                  amount={withSign(signedCents(division.valorTransacaoDivisao, nature))}
                  tone={nature === 'C' ? 'credit' : 'debit'}
                  onPress={() => openDetail(division.numeroTransacaoDivisao, 'D')}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </DivisionScreen>
  );
}

function Choice({ divisions, onConfirm }: { divisions: Division[]; onConfirm(ids: string[]): void }) {
  // The checkboxes work with strings, so the numbers are converted here and turned back when the
  // request is built.
  const options = divisions.map((division) => ({
    id: String(division.numeroTransacaoDivisao),
    label: division.textoDescricaoTransacaoDivisao,
    value: inReais(division.valorTransacaoDivisao),
  }));
  // A single part is checked beforehand, since there is nothing to choose; with two or more the
  // customer has to decide. The function runs only at the first render, so later renders keep the
  // choice.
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
async function removeDivisions(entry: InRequest, divisions: Division[]): Promise<boolean> {
  const title = divisions.length > 2 ? 'Qual lançamento deseja excluir?' : 'Deseja excluir o lançamento?';
  const ids = await inSheet<string[]>({ title }, (answer) => <Choice divisions={divisions} onConfirm={answer} />);
  // Closing the sheet without an answer ends here, before anything is sent.
  if (!ids) return false;
  // The original is named once, and the chosen parts follow as a list with its length in a
  // separate field. Both come from `ids`, so they always agree.
  const done = await run(() =>
    onDeleteDivisions({
      ...originalOf(entry),
      listaNumeroTransacaoDivisao: ids.map((id) => ({ numeroTransacaoDivisao: Number(id) })),
      quantidadeOcorrenciaListaNumeroTransacaoDivisao: ids.length,
    }),
  );
  if (done) financeClick('DIVISAO||EXCLUIR_DIVISAO');
  // The answer may be an empty object, so success is told from failure by whether there is a
  // result, not by its content.
  return done !== undefined;
}

/*
 * Takes an entry through the whole change of category: warnings about card invoices, the choice
 * itself, the question about similar entries, and the request. Each step can end the flow by
 * returning early, and the entry's new category is sent only after the last answer. The request
 * runs inside `changeEntry`, which receives the entry's new fields from it.
 */
import { EventBus } from '@/core/events';
import { ask } from '@/journeys/asking/ask';
import { choose } from '@/journeys/asking/choose';
import { type FinanceEntry, inRequest, natureOf } from '../entries/entry';
import { changeEntry } from '../entries/lists';
import { yesNo } from '../shared/gateway';
import type { Sorting } from './chooseCategory';
import { CARD_CATEGORY } from './look';
import { changeCategory, insertCategory, NEW_SUBCATEGORY, named } from './operations';

const mayLeaveInvoices = () =>
  ask({
    icon: 'interface-alert-triangle',
    title: 'Atenção!',
    text: 'Ao avançar, caso você altere a categoria deste lançamento, o valor pode aparecer duplicado nas visões Meus gastos e Planejamento Financeiro (como uma compra avulsa e também na fatura do cartão).',
    yes: 'AVANÇAR',
    no: 'CANCELAR',
  });

const mayJoinInvoices = () =>
  ask({
    icon: 'interface-alert-circle',
    title: 'Você sugeriu a categoria "Fatura". Confirma a alteração desta categoria?',
    text: 'Lançamentos indicados como faturas de cartão são exibidos apenas em algumas visões do Tesvar. Caso você confirme essa categorização, ele não será contabilizado nas visões Planejamento Financeiro e Meus gastos.',
    yes: 'CONFIRMAR',
    no: 'CANCELAR',
  });

const askWhetherAll = ({ category, subcategory }: Sorting) =>
  choose({
    lead: category.nomeGrupoCategoria,
    title: `Mudar para ${subcategory.nomeCategoria}?`,
    options: [
      { label: 'Somente este lançamento', value: false },
      { label: 'Este e todos os semelhantes', description: 'Os anteriores e os próximos com a mesma descrição', value: true },
    ],
  });

/** Lets the customer change the subcategory of an entry, or of all similar ones. */
export async function recategorize(entry: FinanceEntry): Promise<void> {
  const currentCategory = entry.codigoGrupoCategoriaTransacao;
  // Asked before the sheets open, because leaving the invoices can make the amount count twice,
  // whichever category is chosen next.
  if (currentCategory === CARD_CATEGORY && !(await mayLeaveInvoices())) return;
  // Loaded on demand, so that lists can appear without waiting for this code.
  const { chooseCategory } = await import('./chooseCategory');
  const sorting = await chooseCategory({
    nature: natureOf(entry),
    currentCategory,
    currentSubcategory: entry.codigoCategoria,
    // Runs during the choice, as soon as the current subcategory has been deleted, so the event
    // goes out even if the customer then cancels.
    onCurrentRemoved: () => EventBus.publish('REGISTER_PENDING_MULTIBANK_UPDATE', true),
  });
  if (!sorting) return;
  if (sorting.category.codigoGrupoCategoria === CARD_CATEGORY && !(await mayJoinInvoices())) return;
  const isForAll = await askWhetherAll(sorting);
  // `false` is a real answer here, "only this entry", so only undefined may stop the flow.
  if (isForAll === undefined) return;
  const { category, subcategory } = sorting;
  // A subcategory with the code -1 doesn't exist on the server yet, so it takes the request that
  // also creates it.
  const send = subcategory.codigoCategoria === NEW_SUBCATEGORY ? insertCategory : changeCategory;
  await changeEntry(entry, async () => {
    // The spread order matters: where both have a field of the same name, the one from `inRequest`
    // wins over the subcategory's.
    const kept = await send({ ...named(subcategory), ...inRequest(entry), indicadorLancamentosSemelhantes: yesNo(isForAll) });
    // The codes come from the answer, because a new subcategory was sent as -1 and only the server
    // knows its real code. Names and colour come from the customer's choice, as the answer's type
    // has only codes.
    return {
      codigoGrupoCategoriaTransacao: kept.codigoGrupoCategoriaAlterado,
      codigoCorGrupoCategoria: category.codigoCorGrupoCategoria,
      nomeGrupo: category.nomeGrupoCategoria,
      codigoCategoria: kept.codigoCategoriaAlterado,
      nomeCategoria: subcategory.nomeCategoria,
    };
  });
}

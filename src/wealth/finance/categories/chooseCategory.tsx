/*
 * Loads the categories and subcategories, leads the customer through up to two sheets and returns
 * the pair picked. `chooseCategory` keeps what fits the entry's nature and opens the first sheet.
 * `chooseInCategory` opens the second one and calls itself again after a cancelled naming or a
 * deletion, until the customer chooses, names or leaves. An undefined result means that nothing
 * was chosen, but a subcategory may still have been deleted on the way, which `onCurrentRemoved`
 * reports if it was the current one.
 */
import { ask } from '@/journeys/asking/ask';
import { askName } from '@/journeys/asking/askName';
import { inSheet } from '@/journeys/asking/inSheet';
import { run } from '@/journeys/task/run';
import type { Nature } from '../shared/gateway';
import { CategoriesSheet, type CategoryChoice } from './CategoriesSheet';
import { CARD_CATEGORY } from './look';
import {
  type Category,
  getCategoriesForRecategorization,
  NEW_SUBCATEGORY,
  named,
  removeCategory,
  type Subcategory,
} from './operations';
import { SubcategoriesSheet, type Wish } from './SubcategoriesSheet';

export type Sorting = Required<CategoryChoice>;

interface CategoryQuestion {
  nature: Nature;
  currentCategory?: number;
  currentSubcategory?: number;
  /** A subcategory that the customer has named in this form. The server doesn't have it yet. */
  unsaved?: Subcategory;
  /** Called if the customer has deleted the current subcategory. */
  onCurrentRemoved?(): void;
}

const CARD_INVOICE: Subcategory = {
  codigoCategoria: 111,
  codigoGrupoCategoriaVinculado: CARD_CATEGORY,
  codigoNaturezaContabilCategoria: 'D',
  indicadorCategoriaPadraoSistema: 'S',
  nomeCategoria: 'Cartão de Crédito',
};

/** Lets the customer choose a category, then a subcategory or a name for a new one. Only deleting a subcategory is sent to the server. */
export async function chooseCategory(question: CategoryQuestion): Promise<Sorting | undefined> {
  const { nature, currentCategory, unsaved } = question;
  const known = await run(() => getCategoriesForRecategorization());
  if (!known) return;
  const { listaGrupo = [], listaCategoria = [] } = known;
  // The unsaved subcategory goes through the same filter, so it is offered only if its nature
  // matches the entry's.
  const subcategories = [...listaCategoria, ...(unsaved ? [unsaved] : [])].filter(
    ({ codigoNaturezaContabilCategoria }) => codigoNaturezaContabilCategoria === nature,
  );
  // For debits, the card category gets the fixed invoice subcategory whatever the server lists, so
  // it passes the filter below, which drops categories without subcategories.
  const subcategoriesOf = ({ codigoGrupoCategoria: code }: Category) =>
    code === CARD_CATEGORY && nature === 'D'
      ? [CARD_INVOICE]
      : subcategories.filter((each) => each.codigoGrupoCategoriaVinculado === code);
  const categories = listaGrupo.filter((category) => subcategoriesOf(category).length > 0);

  const chosen = await inSheet<CategoryChoice>({ lead: 'Categorias', title: 'Qual a categoria deste lançamento?' }, (answer) => (
    <CategoriesSheet categories={categories} subcategories={subcategories} currentCategory={currentCategory} onChoose={answer} />
  ));
  if (!chosen) return;
  const { category } = chosen;
  if (category.codigoGrupoCategoria === CARD_CATEGORY) return { category, subcategory: CARD_INVOICE };
  // The first sheet may already return a subcategory, and then the second one is skipped.
  const subcategory = chosen.subcategory ?? (await chooseInCategory(category, subcategoriesOf(category), question));
  return subcategory && { category, subcategory };
}

async function chooseInCategory(
  category: Category,
  subcategories: Subcategory[],
  question: CategoryQuestion,
): Promise<Subcategory | undefined> {
  const lead = category.nomeGrupoCategoria;
  // A current subcategory counts only inside its own category. If the entry is in category 2 and
  // the customer opens 3, this is undefined, and no deletion there is reported as the current
  // one's.
  const currentSubcategory = category.codigoGrupoCategoria === question.currentCategory ? question.currentSubcategory : undefined;
  const wish = await inSheet<Wish>({ lead, title: 'E qual a subcategoria?' }, (answer) => (
    <SubcategoriesSheet subcategories={subcategories} currentSubcategory={currentSubcategory} onWish={answer} />
  ));
  if (!wish) return;
  if (wish.to === 'add')
    return (await nameSubcategory(category, question.nature)) ?? chooseInCategory(category, subcategories, question);
  if (wish.to === 'choose') return wish.subcategory;

  // A declined or failed deletion leads back to the same, unchanged list.
  if (!(await remove(wish.subcategory))) return chooseInCategory(category, subcategories, question);
  // This comes before the sheet opens again, so the caller learns of the deletion even if the
  // customer then leaves without choosing.
  if (wish.subcategory.codigoCategoria === currentSubcategory) question.onCurrentRemoved?.();
  // Compares objects, not codes, so the sheet must hand back the very object that it was given.
  const left = subcategories.filter((subcategory) => subcategory !== wish.subcategory);
  return chooseInCategory(category, left, question);
}

async function nameSubcategory(category: Category, nature: Nature): Promise<Subcategory | undefined> {
  const name = await askName(
    {
      lead: category.nomeGrupoCategoria,
      title: 'Qual o nome da nova subcategoria?',
      paragraph:
        'Atenção! A criação de novas subcategorias afeta o Planejamento Financeiro, mas não se preocupe! Ajustamos tudo automaticamente.',
    },
    { maxLength: 20, yes: 'Adicionar' },
  );
  if (!name) return;
  // Nothing is sent here. The code -1 later makes the caller insert the subcategory instead of
  // changing to an existing one.
  return {
    codigoCategoria: NEW_SUBCATEGORY,
    nomeCategoria: name,
    codigoGrupoCategoriaVinculado: category.codigoGrupoCategoria,
    codigoNaturezaContabilCategoria: nature,
    indicadorCategoriaPadraoSistema: 'N',
  };
}

async function remove(subcategory: Subcategory) {
  // The server doesn't know this one, so dropping it from the list is enough, without a question
  // or a request.
  if (subcategory.codigoCategoria === NEW_SUBCATEGORY) return true;
  const agrees = await ask({
    icon: 'interface-alert-circle',
    title: `Excluir subcategoria "${subcategory.nomeCategoria}"?`,
    text: 'Todos os lançamentos que utilizem esta categoria serão automaticamente reclassificados como "Sem categoria".',
    yes: 'EXCLUIR',
    no: 'CANCELAR',
    critical: true,
  });
  // Undefined from `run` counts as not deleted, while any other result, even an empty one, counts
  // as done.
  return agrees && (await run(() => removeCategory(named(subcategory)))) !== undefined;
}

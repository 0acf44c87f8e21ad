import { askInSheet } from '@/journeys/asking/askInSheet';
import { run } from '@/journeys/task/run';
import { askName } from '../shared/askName';
import type { Nature } from '../shared/gateway';
import { inSheet } from '../shared/inSheet';
import { CategoriesSheet, type Wish } from './CategoriesSheet';
import { type GroupChoice, GroupsSheet } from './GroupsSheet';
import { CARD_GROUP } from './groups';
import { type Category, type Group, getCategoriesForRecategorization, NEW_CATEGORY, named, removeCategory } from './operations';

export type Sorting = Required<GroupChoice>;

interface Question {
  nature: Nature;
  currentGroup?: number;
  currentCategory?: number;
  /** A category that the customer has named in this form. The server doesn't have it yet. */
  unsaved?: Category;
  /** Called if the customer has deleted the current category. */
  onCurrentRemoved?(): void;
}

const CARD_INVOICE: Category = {
  codigoCategoria: 111,
  codigoGrupoCategoriaVinculado: CARD_GROUP,
  codigoNaturezaContabilCategoria: 'D',
  indicadorCategoriaPadraoSistema: 'S',
  nomeCategoria: 'Cartão de Crédito',
};

/** Lets the customer choose a group, then a category or a name for a new one. Only deleting a category is sent to the server. */
export async function chooseCategory(question: Question): Promise<Sorting | undefined> {
  const { nature, currentGroup, unsaved } = question;
  const known = await run(() => getCategoriesForRecategorization());
  if (!known) return;
  const { listaGrupo = [], listaCategoria = [] } = known;
  const categories = [...listaCategoria, ...(unsaved ? [unsaved] : [])].filter(
    ({ codigoNaturezaContabilCategoria }) => codigoNaturezaContabilCategoria === nature,
  );
  const categoriesOf = ({ codigoGrupoCategoria: code }: Group) =>
    code === CARD_GROUP && nature === 'D'
      ? [CARD_INVOICE]
      : categories.filter((each) => each.codigoGrupoCategoriaVinculado === code);
  const groups = listaGrupo.filter((group) => categoriesOf(group).length > 0);

  const chosen = await inSheet<GroupChoice>(
    { bottomSheetId: 'BOTTOM_SHEET_GROUPS_ID', lead: 'Categorias', title: 'Qual a categoria deste lançamento?' },
    (answer) => <GroupsSheet groups={groups} categories={categories} currentGroup={currentGroup} onChoose={answer} />,
  );
  if (!chosen) return;
  const { group } = chosen;
  if (group.codigoGrupoCategoria === CARD_GROUP) return { group, category: CARD_INVOICE };
  const category = chosen.category ?? (await chooseInGroup(group, categoriesOf(group), question));
  return category && { group, category };
}

async function chooseInGroup(group: Group, categories: Category[], question: Question): Promise<Category | undefined> {
  const lead = group.nomeGrupoCategoria;
  const currentCategory = group.codigoGrupoCategoria === question.currentGroup ? question.currentCategory : undefined;
  const wish = await inSheet<Wish>(
    { bottomSheetId: 'BOTTOM_SHEET_CATEGORIES_ID', lead, title: 'E qual a subcategoria?' },
    (answer) => <CategoriesSheet categories={categories} currentCategory={currentCategory} onWish={answer} />,
  );
  if (!wish) return;
  if (wish.to === 'add') return (await nameCategory(group, question.nature)) ?? chooseInGroup(group, categories, question);
  if (wish.to === 'choose') return wish.category;

  if (!(await remove(wish.category))) return chooseInGroup(group, categories, question);
  if (wish.category.codigoCategoria === currentCategory) question.onCurrentRemoved?.();
  const left = categories.filter((category) => category !== wish.category);
  return chooseInGroup(group, left, question);
}

async function nameCategory(group: Group, nature: Nature): Promise<Category | undefined> {
  const name = await askName(
    {
      bottomSheetId: 'BOTTOM_SHEET_INPUT_ID',
      lead: group.nomeGrupoCategoria,
      title: 'Qual o nome da nova subcategoria?',
      paragraph:
        'Atenção! A criação de novas subcategorias afeta o Planejamento Financeiro, mas não se preocupe! Ajustamos tudo automaticamente.',
    },
    { maxLength: 20, yes: 'Adicionar' },
  );
  if (!name) return;
  return {
    codigoCategoria: NEW_CATEGORY,
    nomeCategoria: name,
    codigoGrupoCategoriaVinculado: group.codigoGrupoCategoria,
    codigoNaturezaContabilCategoria: nature,
    indicadorCategoriaPadraoSistema: 'N',
  };
}

async function remove(category: Category): Promise<boolean> {
  if (category.codigoCategoria === NEW_CATEGORY) return true;
  const agrees = await askInSheet({
    id: 'BOTTOM_SHEET_DELETE_ID',
    icon: 'interface-alert-circle',
    title: `Excluir subcategoria "${category.nomeCategoria}"?`,
    text: 'Todos os lançamentos que utilizem esta categoria serão automaticamente reclassificados como "Sem categoria".',
    yes: 'EXCLUIR',
    no: 'CANCELAR',
    critical: true,
  });
  return agrees && (await run(() => removeCategory(named(category)))) !== undefined;
}

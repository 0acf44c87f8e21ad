/*
 * Answers the category requests in the sandbox. Changing and inserting share `recategorize`, which
 * edits the named line and, on request, the lines like it, and differ only in the code that they
 * accept.
 */
import { ANY, answer, type CustomerVisit, refuse } from '@/sandbox';
import { categories, ownSubcategories, subcategoriesOf } from '../books/catalogue/sandbox';
import { allLines, edit, findNamed, NAMES_ENTRY, natureOfLine, notesOf, ruleFor, subcategoryOf } from '../books/sandbox';
import {
  changeCategory,
  getCategoriesForRecategorization,
  insertCategory,
  NEW_SUBCATEGORY,
  type Recategorization,
  removeCategory,
} from './operations';

function recategorize(visit: CustomerVisit<Recategorization>) {
  const { body, customer } = visit;
  const line = findNamed(visit);
  // The code is taken from this result and not from the body, which holds -1 when a subcategory is
  // being inserted.
  const { codigoCategoria: subcategory, codigoGrupoCategoriaVinculado } = subcategoryOf(customer, body, natureOfLine(line));
  edit(customer, line.number, { subcategory });
  if (body.indicadorLancamentosSemelhantes === 'S') {
    // Keeps the rule under the line's key, besides editing the existing lines below.
    notesOf(customer).rules.set(ruleFor(line.original, line.whole), subcategory);
    // Lines are alike if `ruleFor` gives them the same key as the changed line, so this uses the
    // same test as the stored rule.
    const alike = allLines(visit).filter(
      ({ original, whole }) => ruleFor(original, whole) === ruleFor(line.original, line.whole),
    );
    for (const { number } of alike) edit(customer, number, { subcategory });
  }
  return { codigoCategoriaAlterado: subcategory, codigoGrupoCategoriaAlterado: codigoGrupoCategoriaVinculado };
}

const fields = { ...NAMES_ENTRY, codigoCategoria: ANY, codigoGrupoCategoria: ANY, indicadorLancamentosSemelhantes: ANY };

export const answers = [
  answer(getCategoriesForRecategorization, ({ customer }) => ({
    listaGrupo: categories,
    listaCategoria: subcategoriesOf(customer),
  })),
  answer(
    changeCategory,
    (visit) => {
      // The code -1 belongs to the insert request, which accepts nothing else for this field.
      if (visit.body.codigoCategoria === NEW_SUBCATEGORY) throw refuse(422, 'Categoria inválida');
      return recategorize(visit);
    },
    { fields },
  ),
  answer(insertCategory, recategorize, { fields: { ...fields, codigoCategoria: NEW_SUBCATEGORY } }),
  answer(removeCategory, ({ body, customer }) => {
    // `delete` tells whether the code was among the customer's own subcategories, so one check
    // both removes it and refuses the others.
    if (!ownSubcategories(customer).delete(body.codigoCategoria)) throw refuse(422, 'Esta subcategoria não pode ser excluída');
    return {};
  }),
];

import { ANY, answer, type CustomerVisit, refuse } from '@/sandbox';
import { categoriesOf, groups, ownCategories } from '../books/catalogue/sandbox';
import { allLines, categoryOf, edit, findNamed, NAMES_ENTRY, natureOfLine, notesOf, ruleFor } from '../books/sandbox';
import {
  changeCategory,
  getCategoriesForRecategorization,
  insertCategory,
  NEW_CATEGORY,
  type Recategorization,
  removeCategory,
} from './operations';

function recategorize(visit: CustomerVisit<Recategorization>) {
  const { body, customer } = visit;
  const line = findNamed(visit);
  const { codigoCategoria: category, codigoGrupoCategoriaVinculado } = categoryOf(customer, body, natureOfLine(line));
  edit(customer, line.number, { category });
  if (body.indicadorLancamentosSemelhantes === 'S') {
    notesOf(customer).rules.set(ruleFor(line.original, line.whole), category);
    const alike = allLines(visit).filter(
      ({ original, whole }) => ruleFor(original, whole) === ruleFor(line.original, line.whole),
    );
    for (const { number } of alike) edit(customer, number, { category });
  }
  return { codigoCategoriaAlterado: category, codigoGrupoCategoriaAlterado: codigoGrupoCategoriaVinculado };
}

const fields = { ...NAMES_ENTRY, codigoCategoria: ANY, codigoGrupoCategoria: ANY, indicadorLancamentosSemelhantes: ANY };

export const answers = [
  answer(getCategoriesForRecategorization, ({ customer }) => ({ listaGrupo: groups, listaCategoria: categoriesOf(customer) })),
  answer(
    changeCategory,
    (visit) => {
      if (visit.body.codigoCategoria === NEW_CATEGORY) throw refuse(422, 'Categoria inválida');
      return recategorize(visit);
    },
    { fields },
  ),
  answer(insertCategory, recategorize, { fields: { ...fields, codigoCategoria: NEW_CATEGORY } }),
  answer(removeCategory, ({ body, customer }) => {
    if (!ownCategories(customer).delete(body.codigoCategoria)) throw refuse(422, 'Esta subcategoria não pode ser excluída');
    return {};
  }),
];

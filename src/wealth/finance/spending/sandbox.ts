/*
 * Answers the two spending requests from the sandbox's books. Both take the lines of the requested
 * days and banks, keep those that count as spending, and group them twice: by category or
 * subcategory, and by day. Sums are made in cents, and `reais` converts them when they go into the
 * answer.
 */
import { ANY, answer, type MenuEntry, reais, sumOf } from '@/sandbox';
import { categories, categoryOf, subcategoriesOf } from '../books/catalogue/sandbox';
import { type Line, linesIn, spentAmong } from '../books/sandbox';
import type { Category, Subcategory } from '../categories/operations';
import { fetchGroupConsumption, fetchSubcategoryConsumption } from './operations';

export const menu: MenuEntry[] = [{ group: 'Minhas finanças', place: 30, text: 'Meus gastos', screen: 'Consumption' }];

/** In cents. It's negative for a day on which more came back than was spent. */
export const spentIn = (lines: Line[]) => 0 - sumOf(lines);
export const ofCategory = (lines: Line[], code: number) =>
  lines.filter(({ sorted }) => sorted.codigoGrupoCategoriaVinculado === code);
export const ofSubcategory = (lines: Line[], code: number) => lines.filter(({ sorted }) => sorted.codigoCategoria === code);

export const namedCategory = (category: Required<Category>) => ({
  codigoGrupo: category.codigoGrupoCategoria,
  nomeGrupo: category.nomeGrupoCategoria,
  codigoCorGrupo: category.codigoCorGrupoCategoria,
});

export const namedSubcategory = (subcategory: Subcategory) => ({
  ...namedCategory(categoryOf(subcategory)),
  codigoCategoria: subcategory.codigoCategoria,
  nomeCategoria: subcategory.nomeCategoria,
});

/**
 * Gives one sum per distinct day, in the order in which the days first appear. Lines of -3000 and
 * 1000 cents on the same day become one item worth 2000 cents, written in reais.
 */
const byDay = (lines: Line[]) =>
  [...new Set(lines.map(({ day }) => day))].map((dataTransacao) => ({
    dataTransacao,
    valorTransacao: reais(spentIn(lines.filter(({ day }) => day === dataTransacao))),
  }));

const fields = { dataInicio: ANY, dataFim: ANY, listaInstituicaoFinanceira: ANY };

export const answers = [
  answer(
    fetchGroupConsumption,
    (visit) => {
      const spent = spentAmong(linesIn(visit, visit.body, visit.body.listaInstituicaoFinanceira));
      const totals = categories.map((category) => ({
        ...namedCategory(category),
        valorTotalTransacaoGrupo: reais(spentIn(ofCategory(spent, category.codigoGrupoCategoria))),
      }));
      // Categories whose total is zero or negative are left out of the list, but their lines still
      // count in the daily sums. With 100 spent in one category and 20 more returned than spent in
      // another, the list adds up to 100 and the days to 80.
      return { listaGrupo: totals.filter((each) => each.valorTotalTransacaoGrupo > 0), listaGastoDiario: byDay(spent) };
    },
    { fields },
  ),
  answer(
    fetchSubcategoryConsumption,
    (visit) => {
      const { body, customer } = visit;
      // The lines are narrowed to the category before any grouping, so the daily sums cover this
      // category alone.
      const spent = ofCategory(spentAmong(linesIn(visit, body, body.listaInstituicaoFinanceira)), body.codigoGrupo);
      // This goes through the subcategories of other categories too. They find no lines in
      // `spent`, come to 0 and are removed by the filter below.
      const totals = subcategoriesOf(customer).map((subcategory) => ({
        ...namedSubcategory(subcategory),
        codigoNaturezaContabilCategoria: subcategory.codigoNaturezaContabilCategoria,
        valorTotalTransacaoCategoria: reais(spentIn(ofSubcategory(spent, subcategory.codigoCategoria))),
      }));
      return { listaCategoria: totals.filter((each) => each.valorTotalTransacaoCategoria > 0), listaGastoDiario: byDay(spent) };
    },
    { fields: { ...fields, codigoGrupo: ANY } },
  ),
];

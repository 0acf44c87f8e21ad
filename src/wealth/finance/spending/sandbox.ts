import { ANY, answer, type MenuEntry, reais, sumOf } from '@/sandbox';
import { categoriesOf, groupOf, groups } from '../books/catalogue/sandbox';
import { type Line, linesIn, spentAmong } from '../books/sandbox';
import type { Category, Group } from '../categories/operations';
import { fetchCategoryConsumption, fetchGroupConsumption } from './operations';

export const menu: MenuEntry[] = [{ group: 'Minhas finanças', place: 30, text: 'Meus gastos', screen: 'Consumption' }];

/** In cents. It's negative for a day on which more came back than was spent. */
export const spentIn = (lines: Line[]) => 0 - sumOf(lines);
export const ofGroup = (lines: Line[], code: number) =>
  lines.filter(({ sorted }) => sorted.codigoGrupoCategoriaVinculado === code);
export const ofCategory = (lines: Line[], code: number) => lines.filter(({ sorted }) => sorted.codigoCategoria === code);

export const namedGroup = (group: Group) => ({
  codigoGrupo: group.codigoGrupoCategoria,
  nomeGrupo: group.nomeGrupoCategoria,
  codigoCorGrupo: group.codigoCorGrupoCategoria,
});

export const namedCategory = (category: Category) => ({
  ...namedGroup(groupOf(category)),
  codigoCategoria: category.codigoCategoria,
  nomeCategoria: category.nomeCategoria,
});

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
      const totals = groups.map((group) => ({
        ...namedGroup(group),
        valorTotalTransacaoGrupo: reais(spentIn(ofGroup(spent, group.codigoGrupoCategoria))),
      }));
      return { listaGrupo: totals.filter((each) => each.valorTotalTransacaoGrupo > 0), listaGastoDiario: byDay(spent) };
    },
    { fields },
  ),
  answer(
    fetchCategoryConsumption,
    (visit) => {
      const { body, customer } = visit;
      const spent = ofGroup(spentAmong(linesIn(visit, body, body.listaInstituicaoFinanceira)), body.codigoGrupo);
      const totals = categoriesOf(customer).map((category) => ({
        ...namedCategory(category),
        codigoNaturezaContabilCategoria: category.codigoNaturezaContabilCategoria,
        valorTotalTransacaoCategoria: reais(spentIn(ofCategory(spent, category.codigoCategoria))),
      }));
      return { listaCategoria: totals.filter((each) => each.valorTotalTransacaoCategoria > 0), listaGastoDiario: byDay(spent) };
    },
    { fields: { ...fields, codigoGrupo: ANY } },
  ),
];

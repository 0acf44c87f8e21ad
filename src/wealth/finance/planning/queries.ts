/*
 * Builds the planning requests from a period and the chosen banks, and offers them to the screens
 * as hooks. The overall plan and a single subcategory take one request each, while a category's
 * plan is collected from several pages and handed over as if it were one answer.
 */
import { allPages, useAnswer } from '@/core/query';
import { type Bank, planningInstitutions } from '../banks/institutions';
import { datesOf, type Period } from '../period/period';
import {
  type CategoryQuery,
  type Continuation,
  fetchCategoryPlan,
  fetchPlanning,
  fetchSubcategoryPlan,
  type PlanningQuery,
} from './operations';

export const planningQuery = (period: Period, banks: Bank[]): PlanningQuery => ({
  ...datesOf(period),
  listaInstituicaoParticipante: planningInstitutions(banks),
});

export const usePlanning = (period: Period, banks: Bank[]) => useAnswer(fetchPlanning, planningQuery(period, banks));

const firstPage: Continuation = {
  codigoContinuidadeTabelaKovara: 0,
  codigoContinuidadeTabelaKovaraAnterior: 0,
  codigoContinuidadeTabelaInstituicaoParticipante: 0,
};

/** Loads all pages at once, because categories have few subcategories and their goals are edited together. */
async function loadCategoryPlan(query: CategoryQuery) {
  const pages = await allPages(async (from: Continuation | undefined = firstPage) => {
    const plan = await fetchCategoryPlan({ ...query, ...from });
    const {
      codigoContinuidadeTabelaKovara,
      codigoContinuidadeTabelaKovaraAnterior,
      codigoContinuidadeTabelaInstituicaoParticipante = 0,
    } = plan;
    // Either key alone is enough to continue. Only when both are 0 has the last page been reached.
    const goesOn = codigoContinuidadeTabelaKovara || codigoContinuidadeTabelaInstituicaoParticipante;
    const next = {
      codigoContinuidadeTabelaKovara,
      codigoContinuidadeTabelaKovaraAnterior,
      codigoContinuidadeTabelaInstituicaoParticipante,
    };
    // An empty page also ends the loading, so keys that never return to 0 can't cause endless
    // requests.
    return { plan, records: plan.listaCategoria ?? [], next: goesOn && plan.quantidadeRegistro ? next : undefined };
  });
  // The totals describe the whole category on each page, so those of the last page will do. Only
  // the lists have to be joined: seven subcategories arrive as five and two.
  return { ...pages[pages.length - 1].plan, listaCategoria: pages.flatMap(({ records }) => records) };
}

export const useCategoryPlan = (query: CategoryQuery) => useAnswer(loadCategoryPlan, query);

export const useSubcategoryPlan = (query: CategoryQuery, codigoCategoria: number) =>
  useAnswer(fetchSubcategoryPlan, { ...query, codigoCategoria });

import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { type Bank, planningInstitutions } from '../banks/institutions';
import { datesOf, type Period } from '../period/period';
import {
  type Continuation,
  fetchCategoryPlan,
  fetchGroupPlan,
  fetchPlanning,
  type GroupQuery,
  type PlanningQuery,
} from './operations';

export const planningQuery = (period: Period, banks: Bank[]): PlanningQuery => ({
  ...datesOf(period),
  listaInstituicaoParticipante: planningInstitutions(banks),
});

export const usePlanning = (period: Period, banks: Bank[]) => useAnswer(fetchPlanning, planningQuery(period, banks));

const keysOf = (page: Continuation) => ({
  codigoContinuidadeTabelaKovara: page.codigoContinuidadeTabelaKovara ?? 0,
  codigoContinuidadeTabelaKovaraAnterior: page.codigoContinuidadeTabelaKovaraAnterior ?? 0,
  codigoContinuidadeTabelaInstituicaoParticipante: page.codigoContinuidadeTabelaInstituicaoParticipante ?? 0,
});

/** Loads all pages at once, because groups have few categories and their goals are edited together. */
async function loadGroupPlan(query: GroupQuery) {
  const listaCategoria = [];
  const asked = new Set<string>();
  for (let keys = keysOf({}); ; ) {
    // Prevents an endless loop if the server returns to an earlier page.
    if (asked.has(JSON.stringify(keys))) throw new KovError('Aconteceu um problema técnico, tente mais tarde.');
    asked.add(JSON.stringify(keys));
    const page = await fetchGroupPlan({ ...query, ...keys });
    listaCategoria.push(...(page.listaCategoria ?? []));
    keys = keysOf(page);
    const goesOn = keys.codigoContinuidadeTabelaKovara || keys.codigoContinuidadeTabelaInstituicaoParticipante;
    if (!goesOn || !page.quantidadeRegistro) return { ...page, listaCategoria };
  }
}

export const useGroupPlan = (query: GroupQuery) => useAnswer(loadGroupPlan, query);

export const useCategoryPlan = (query: GroupQuery, codigoCategoria: number) =>
  useAnswer(fetchCategoryPlan, { ...query, codigoCategoria });

/*
 * Adapts the insurer's cover operations to the source that the shared covers step works with. Each
 * request is built from the draft, which must already hold the quotation and the plan, and the
 * answers are translated from the insurer's field names to the step's.
 */
import type { CoverSource } from '../quote/covers/covers';
import { locatorOf, planOf, type QuotationDraft, quotationOf } from './draft';
import type { QuotationOperations } from './operations';
import type { PlanReferences } from './records';

const referencesOf = (draft: QuotationDraft): PlanReferences => ({
  ...locatorOf(draft),
  nomeIdentificadorOferta: quotationOf(draft).textIdentifierOffer,
  nomeIdentificadorObjetoSegurado: draft.currentInsuredObject?.id ?? '',
  identificadorPlano: planOf(draft).id,
  chassiDoPlano: planOf(draft).chassi,
});

/** The covers of the quote's plan, for the shared step. */
export const quotationCovers = (operations: QuotationOperations, tag?: string): CoverSource<QuotationDraft> => ({
  period: 'do seguro',
  tag,
  // The insurer marks mandatory covers, the step optional ones, so the flag is inverted: a
  // mandatory cover gets `isOptional` false.
  list: async (draft) =>
    (await operations.listCovers(referencesOf(draft))).map((cover) => ({
      id: cover.nomeIdentificadorCobertura,
      name: cover.nomeCobertura,
      value: cover.valorImportanciaSegurado,
      minimum: cover.valorMinimoImportanciaSegurado,
      maximum: cover.valorMaximoImportanciaSegurado,
      isSelected: cover.indicadorCoberturaSelecionado,
      isOptional: !cover.indicadorCoberturaObrigatoria,
    })),
  async price(draft) {
    // This operation calls the plan's id `nomeIdentificadorPlano`, not `identificadorPlano` as in
    // `referencesOf`, so the request is put together here.
    const plan = { ...locatorOf(draft), nomeIdentificadorPlano: planOf(draft).id };
    return (await operations.recalculateAwardValue(plan)).valorComercial;
  },
  async recalculate(draft, { selected, changed }) {
    // Selection and amounts travel in separate lists. A cover that was both switched and given a
    // new amount has to be in both, and a new amount goes with the one it replaces.
    const { listaDado, valorComercial } = await operations.setCustomizeCovers({
      ...referencesOf(draft),
      listaCoberturasSelecionadas: selected.map(({ id, isSelected }) => ({
        nomeIdentificadorCobertura: id,
        indicadorCoberturaSelecionado: isSelected,
      })),
      listaCoberturasAlteradas: changed.map(({ id, value, oldValue }) => ({
        nomeIdentificadorCobertura: id,
        valorImportanciaSegurado: value,
        valorAnteriorImportanciaSegurado: oldValue,
      })),
    });
    // The selection flag has another name here than in the listing. Names and `isOptional` aren't
    // part of this result; they come from `list`.
    const covers = listaDado.map((each) => ({
      id: each.nomeIdentificadorCobertura,
      value: each.valorImportanciaSegurado,
      minimum: each.valorMinimoImportanciaSegurado,
      maximum: each.valorMaximoImportanciaSegurado,
      isSelected: each.indicadorSelecionado,
    }));
    return { covers, price: valorComercial };
  },
});

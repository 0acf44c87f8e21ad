/*
 * Connects the insurer's cover operations to the shared covers step, translating field names both
 * ways. Listing, pricing and recalculating all take their references from the draft, which must
 * already hold a quotation and a plan.
 */
import { flag } from '@/core/text';
import type { CoverSource } from '../quote/covers/covers';
import { type PropertyDraft, planOf, referencesOf } from './draft';
import type { PropertyOperations } from './operations';

/** The covers of the quote's plan, for the shared step. */
export const propertyCovers = (operations: PropertyOperations, tag?: string): CoverSource<PropertyDraft> => ({
  period: 'do seguro',
  tag,
  list: async (draft) =>
    (await operations.listCovers(referencesOf(draft, planOf(draft)))).map((cover) => ({
      id: cover.nomeIdentificadorCobertura,
      name: cover.nomeCobertura,
      value: cover.valorImportanciaSegurado,
      minimum: cover.valorMinimoImportanciaSegurado,
      maximum: cover.valorMaximoImportanciaSegurado,
      isSelected: cover.indicadorCoberturaSelecionado,
      isOptional: !cover.indicadorCoberturaObrigatoria,
    })),
  price: (draft) => operations.pricePlan(referencesOf(draft, planOf(draft))),
  // Sends the selection states and the changed amounts in one request. A changed cover carries its
  // old amount next to the new one.
  async recalculate(draft, { selected, changed }) {
    const plan = referencesOf(draft, planOf(draft));
    const { listaDado = [], valorComercial } = await operations.setCustomizeCovers({
      ...plan,
      listaCoberturasSelecionadas: selected.map(({ id, isSelected }) => ({
        nomeIdentificadorCobertura: id,
        indicadorCoberturaSelecionado: flag(isSelected),
      })),
      listaCoberturasAlteradas: changed.map(({ id, value, oldValue }) => ({
        nomeIdentificadorCobertura: id,
        valorImportanciaSegurado: value,
        valorAnteriorImportanciaSegurado: oldValue,
      })),
    });
    // The answer names the selection field differently from the one in `list`, and these entries
    // carry no name or `isOptional`.
    const covers = listaDado.map((each) => ({
      id: each.nomeIdentificadorCobertura,
      value: each.valorImportanciaSegurado,
      minimum: each.valorMinimoImportanciaSegurado,
      maximum: each.valorMaximoImportanciaSegurado,
      isSelected: each.indicadorSelecionado,
    }));
    // A price of 0 is kept; only a missing one causes a second request. That must come after the
    // changes are sent, so that it prices them.
    return { covers, price: valorComercial ?? (await operations.pricePlan(plan)) };
  },
});

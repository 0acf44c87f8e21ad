import type { InRequest } from '../entries/entry';
import { manager, type Nature, type YesNo } from '../shared/gateway';

// The bank's servers call a category "grupo", and a subcategory "categoria". So do a few names here, such as `fetchGroupConsumption`.

export interface Category {
  codigoGrupoCategoria: number;
  nomeGrupoCategoria: string;
  codigoCorGrupoCategoria?: string;
}

/** The code for a subcategory that the customer has just named and that the server still has to create. */
export const NEW_SUBCATEGORY = -1;

export interface Subcategory {
  codigoCategoria: number;
  nomeCategoria: string;
  codigoGrupoCategoriaVinculado: number;
  codigoNaturezaContabilCategoria: Nature;
  /** "N" if the customer has created it. Undefined if only an entry has told the subcategory. */
  indicadorCategoriaPadraoSistema?: YesNo;
}

export const getCategoriesForRecategorization = manager.post<void, { listaGrupo?: Category[]; listaCategoria?: Subcategory[] }>(
  'openbanking/v1/categorias/listar',
);

/** A subcategory in requests. They contain all of it, because the server may still have to create it. */
export interface NamedSubcategory extends Subcategory {
  codigoGrupoCategoria: number;
}

export const named = (subcategory: Subcategory): NamedSubcategory => ({
  ...subcategory,
  codigoGrupoCategoria: subcategory.codigoGrupoCategoriaVinculado,
});

/** "S" applies the subcategory to all past and future entries with the same description. */
export type Recategorization = InRequest & NamedSubcategory & { indicadorLancamentosSemelhantes: YesNo };
type Changed = { codigoCategoriaAlterado: number; codigoGrupoCategoriaAlterado: number };
const changing = { changes: true } as const;

export const changeCategory = manager.post<Recategorization, Changed>('openbanking/v1/categorias/alterar', changing);

/** Creates the subcategory and assigns it to the entry. */
export const insertCategory = manager.post<Recategorization, Changed>('openbanking/v1/categorias/incluir', changing);

/** The subcategory's entries then belong to "Sem categoria". */
export const removeCategory = manager.post<NamedSubcategory>('openbanking/v1/categorias/excluir', { mayBeEmpty: true });

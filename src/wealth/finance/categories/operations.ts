import type { InRequest } from '../entries/entry';
import { manager, type Nature, type YesNo } from '../shared/gateway';

// In the app's texts, a group is called "categoria", and a category "subcategoria".

export interface Group {
  codigoGrupoCategoria: number;
  nomeGrupoCategoria: string;
  codigoCorGrupoCategoria?: string;
}

/** The code for a category that the customer has just named and that the server still has to create. */
export const NEW_CATEGORY = -1;

export interface Category {
  codigoCategoria: number;
  nomeCategoria: string;
  codigoGrupoCategoriaVinculado: number;
  codigoNaturezaContabilCategoria: Nature;
  /** "N" if the customer has created it. Undefined if only an entry has told the category. */
  indicadorCategoriaPadraoSistema?: YesNo;
}

export const getCategoriesForRecategorization = manager.post<void, { listaGrupo?: Group[]; listaCategoria?: Category[] }>(
  'openbanking/v1/categorias/listar',
);

/** A category in requests. They contain all of it, because the server may still have to create it. */
export interface NamedCategory extends Category {
  codigoGrupoCategoria: number;
}

export const named = (category: Category): NamedCategory => ({
  ...category,
  codigoGrupoCategoria: category.codigoGrupoCategoriaVinculado,
});

/** "S" applies the category to all past and future entries with the same description. */
export type Recategorization = InRequest & NamedCategory & { indicadorLancamentosSemelhantes: YesNo };
type Changed = { codigoCategoriaAlterado: number; codigoGrupoCategoriaAlterado: number };
const changing = { changes: true } as const;

export const changeCategory = manager.post<Recategorization, Changed>('openbanking/v1/categorias/alterar', changing);

/** Creates the category and assigns it to the entry. */
export const insertCategory = manager.post<Recategorization, Changed>('openbanking/v1/categorias/incluir', changing);

/** Its entries then belong to "Sem categoria". */
export const removeCategory = manager.post<NamedCategory>('openbanking/v1/categorias/excluir', { mayBeEmpty: true });

import type { InRequest } from '../entries/entry';
import { manager, type Nature, type YesNo } from '../shared/gateway';

// On the screens a group is called "categoria", and a category "subcategoria".

export interface Group {
  codigoGrupoCategoria: number;
  nomeGrupoCategoria: string;
  codigoCorGrupoCategoria?: string;
}

/** The code of a category that the customer has just named, and the gateway has yet to create. */
export const NEW_CATEGORY = -1;

export interface Category {
  codigoCategoria: number;
  nomeCategoria: string;
  codigoGrupoCategoriaVinculado: number;
  codigoNaturezaContabilCategoria: Nature;
  /** "N": the customer's own. */
  indicadorCategoriaPadraoSistema: YesNo;
}

export const getCategoriesForRecategorization = manager.post<void, { listaGrupo?: Group[]; listaCategoria?: Category[] }>(
  'openbanking/v1/categorias/listar',
);

/** A category as requests name it. */
export interface NamedCategory {
  codigoCategoria: number;
  codigoGrupoCategoria: number;
  nomeCategoria: string;
}

export const named = ({ codigoCategoria, codigoGrupoCategoriaVinculado, nomeCategoria }: Category): NamedCategory => ({
  codigoCategoria,
  codigoGrupoCategoria: codigoGrupoCategoriaVinculado,
  nomeCategoria,
});

/** "S": also for all entries that their bank describes alike, past and future. */
export type Recategorization = InRequest & NamedCategory & { indicadorLancamentosSemelhantes: YesNo };
type Changed = { codigoCategoriaAlterado: number; codigoGrupoCategoriaAlterado: number };

export const changeCategory = manager.post<Recategorization, Changed>('openbanking/v1/categorias/alterar', { changes: true });

/** Creates the category, and moves the entry into it. */
export const insertCategory = manager.post<Recategorization, Changed>('openbanking/v1/categorias/incluir', { changes: true });

/** Its entries become "Sem categoria". */
export const removeCategory = manager.post<NamedCategory>('openbanking/v1/categorias/excluir', { mayBeEmpty: true });

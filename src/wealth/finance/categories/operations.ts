import { manager, type Nature, type YesNo } from '../shared/gateway';

// On the screens a group is called "categoria", and a category "subcategoria".

export interface Group {
  codigoGrupoCategoria: number;
  nomeGrupoCategoria: string;
  codigoCorGrupoCategoria?: string;
}

export interface Category {
  /** -1: the customer has just named it, and the gateway has yet to create it. */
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

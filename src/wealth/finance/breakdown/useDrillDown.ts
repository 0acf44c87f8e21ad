import { useState } from 'react';

export interface NamedCategory {
  codigoGrupo: number;
  nomeGrupo: string;
  codigoCorGrupo: string;
}

export interface ChosenSubcategory {
  codigoCategoria: number;
  nomeCategoria: string;
  codigoGrupo: number;
  nomeGrupo: string;
}

/** Navigates from all categories to one of them, and on to a subcategory, within one screen. */
export function useDrillDown<Subcategory extends ChosenSubcategory>() {
  const [category, chooseCategory] = useState<NamedCategory>();
  const [subcategory, chooseSubcategory] = useState<Subcategory>();
  /** Undefined in the list of all categories. */
  const back = subcategory ? () => chooseSubcategory(undefined) : category && (() => chooseCategory(undefined));
  return { category, subcategory, chooseCategory, chooseSubcategory, back };
}

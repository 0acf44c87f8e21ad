import { useState } from 'react';

export interface NamedGroup {
  codigoGrupo: number;
  nomeGrupo: string;
  codigoCorGrupo?: string;
}

export interface ChosenCategory {
  codigoCategoria: number;
  nomeCategoria: string;
  codigoGrupo: number;
  nomeGrupo: string;
}

/** Navigates from all groups to one of them, and on to a category, within one screen. */
export function useDrillDown<Category extends ChosenCategory>() {
  const [group, chooseGroup] = useState<NamedGroup>();
  const [category, chooseCategory] = useState<Category>();
  /** Undefined in the list of all groups. */
  const back = category ? () => chooseCategory(undefined) : group && (() => chooseGroup(undefined));
  return { group, category, chooseGroup, chooseCategory, back };
}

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

/** From all groups to one, and on to one of its categories, inside one screen. */
export function useDrillDown<Category extends ChosenCategory>() {
  const [group, chooseGroup] = useState<NamedGroup>();
  const [category, chooseCategory] = useState<Category>();
  /** Absent on the first step. */
  const back = category ? () => chooseCategory(undefined) : group && (() => chooseGroup(undefined));
  return { group, category, chooseGroup, chooseCategory, back };
}

/*
 * Lets a form hold a category together with its subcategory. Pressing the box runs ask, which
 * waits for chooseCategory and passes the result to the parent, where the value lives. sortingOf
 * builds the first value from the separate codes and names of an existing entry.
 */
import { useRef } from 'react';
import type { View } from 'react-native';
import { PickerBox } from '@/design-system/components/field/PickerBox';
import { useField } from '@/design-system/components/field/useField';
import type { Nature } from '../shared/gateway';
import { chooseCategory, type Sorting } from './chooseCategory';
import { NEW_SUBCATEGORY } from './operations';

interface Props {
  nature: Nature;
  value?: Sorting;
  onChange(sorting?: Sorting): void;
}

/** Chooses the category and subcategory of a new entry. */
export function CategoryField({ nature, value, onChange }: Props) {
  const box = useRef<View>(null);
  const frame = { name: 'category', label: 'Categoria', required: true };
  const field = useField(frame, { value, isEmpty: !value, check: () => '', ref: box });

  async function ask() {
    // A subcategory that still has the code NEW_SUBCATEGORY is also handed over whole as unsaved,
    // not just by its code.
    const sorting = await chooseCategory({
      nature,
      currentCategory: value?.category.codigoGrupoCategoria,
      currentSubcategory: value?.subcategory.codigoCategoria,
      unsaved: value?.subcategory.codigoCategoria === NEW_SUBCATEGORY ? value.subcategory : undefined,
      // Empties the field right away, because a missing result below leaves the value as it is.
      onCurrentRemoved: () => onChange(),
    });
    // Without a choice, neither the parent nor the field hears of a change.
    if (!sorting) return;
    onChange(sorting);
    field.change();
  }

  const text = value ? `${value.category.nomeGrupoCategoria} • ${value.subcategory.nomeCategoria}` : '';
  return <PickerBox {...frame} boxRef={box} placeholder="Selecione" text={text} error={field.error} onPress={() => void ask()} />;
}

interface Told {
  codigoGrupo?: number;
  nomeGrupo?: string;
  codigoCategoria?: number;
  nomeCategoria?: string;
}

/** The initial category of a form. Undefined if any part of it is unknown. */
export function sortingOf({ codigoGrupo, nomeGrupo, codigoCategoria, nomeCategoria }: Told, nature: Nature): Sorting | undefined {
  // Zero and empty names count as unknown too, so a sorting is never half filled.
  if (!codigoGrupo || !nomeGrupo || !codigoCategoria || !nomeCategoria) return undefined;
  return {
    category: { codigoGrupoCategoria: codigoGrupo, nomeGrupoCategoria: nomeGrupo },
    subcategory: {
      codigoCategoria,
      nomeCategoria,
      codigoGrupoCategoriaVinculado: codigoGrupo,
      codigoNaturezaContabilCategoria: nature,
    },
  };
}

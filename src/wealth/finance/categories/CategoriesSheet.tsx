/*
 * Lists the categories or, once the customer types something, the subcategories that match. Only
 * the text is kept as state; the rows are worked out from it and the props at each render.
 * Pressing a row reports it through onChoose, and what happens next is up to the caller.
 */
import { useState } from 'react';
import { SearchField } from '@/design-system/components/field/SearchField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { foldText } from '@/design-system/search/matchesText';
import { NothingFound } from '@/journeys/lists/NothingFound';
import { categoryLook } from './look';
import type { Category, Subcategory } from './operations';

export interface CategoryChoice {
  category: Category;
  /** Set if the customer found the subcategory by searching, which skips the sheet with the category's subcategories. */
  subcategory?: Subcategory;
}

interface Props {
  categories: Category[];
  subcategories: Subcategory[];
  /**
   * Marks a row as current only while nothing is searched, because found rows stand for
   * subcategories.
   */
  currentCategory?: number;
  onChoose(choice: CategoryChoice): void;
}

/** All categories, with a search for subcategories. */
export function CategoriesSheet({ categories, subcategories, currentCategory, onChoose }: Props) {
  const [text, setText] = useState('');
  // Trimmed, so that typing only spaces still shows all categories.
  const term = foldText(text.trim());
  // The category's name is part of the searched text, so its name alone finds all its
  // subcategories. A category without a match adds no row, and the others keep their order.
  const choices: CategoryChoice[] = categories.flatMap((category) =>
    term === ''
      ? [{ category }]
      : subcategories
          .filter(({ codigoGrupoCategoriaVinculado: code }) => code === category.codigoGrupoCategoria)
          .filter(({ nomeCategoria }) => foldText(`${nomeCategoria} ${category.nomeGrupoCategoria}`).includes(term))
          .map((subcategory) => ({ category, subcategory })),
  );
  return (
    <>
      <SearchField placeholder="Buscar subcategoria" value={text} onChangeText={setText} style={{ marginBottom: 8 }} />
      {choices.length === 0 && <NothingFound term={text} onClear={() => setText('')} />}
      {choices.map(({ category, subcategory }) => {
        const { iconName, color } = categoryLook(category.codigoGrupoCategoria, category.codigoCorGrupoCategoria);
        // The key joins both codes, since a search can list one category several times.
        return (
          <NavigationLine
            key={`${category.codigoGrupoCategoria}/${subcategory?.codigoCategoria}`}
            prefixIconProps={{ name: iconName, color }}
            label={subcategory?.nomeCategoria ?? category.nomeGrupoCategoria}
            description={subcategory && category.nomeGrupoCategoria}
            value={!subcategory && category.codigoGrupoCategoria === currentCategory ? 'Atual' : undefined}
            onPress={() => onChoose({ category, subcategory })}
          />
        );
      })}
    </>
  );
}

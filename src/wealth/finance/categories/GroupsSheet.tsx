/*
 * Offers the groups to choose from and switches to matching categories as soon as there is a
 * search term. Clearing the term, also from the message that nothing was found, brings the groups
 * back. The sheet doesn't remember a choice but hands it to onChoose, with the category if the row
 * had one.
 */
import { useState } from 'react';
import { SearchField } from '@/design-system/components/field/SearchField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { foldText } from '@/design-system/search/matchesText';
import { NothingFound } from '@/journeys/lists/NothingFound';
import { groupLook } from './groups';
import type { Category, Group } from './operations';

export interface GroupChoice {
  group: Group;
  /** Set if the customer found the category by searching, which skips the sheet with the group's categories. */
  category?: Category;
}

interface Props {
  groups: Group[];
  categories: Category[];
  /**
   * Compared with the codes of the groups, and without effect during a search.
   */
  currentGroup?: number;
  onChoose(choice: GroupChoice): void;
}

/** All groups, with a search for categories. */
export function GroupsSheet({ groups, categories, currentGroup, onChoose }: Props) {
  const [text, setText] = useState('');
  const term = foldText(text.trim());
  // Categories are joined to their group by its code, and those whose group isn't in the list
  // can't be found. With an empty term there is one row for each group; otherwise a group has as
  // many rows as it has matches, possibly none.
  const choices: GroupChoice[] = groups.flatMap((group) =>
    term === ''
      ? [{ group }]
      : categories
          .filter(({ codigoGrupoCategoriaVinculado: code }) => code === group.codigoGrupoCategoria)
          .filter(({ nomeCategoria }) => foldText(`${nomeCategoria} ${group.nomeGrupoCategoria}`).includes(term))
          .map((category) => ({ group, category })),
  );
  return (
    <>
      <SearchField placeholder="Buscar subcategoria" value={text} onChangeText={setText} style={{ marginBottom: 8 }} />
      {choices.length === 0 && <NothingFound term={text} onClear={() => setText('')} />}
      {choices.map(({ group, category }) => {
        const { iconName, color } = groupLook(group.codigoGrupoCategoria, group.codigoCorGrupoCategoria);
        // A found category is the label and its group the description; a group alone has no
        // description.
        return (
          <NavigationLine
            key={`${group.codigoGrupoCategoria}/${category?.codigoCategoria}`}
            chevron
            prefixIconProps={{ name: iconName, color }}
            label={category?.nomeCategoria ?? group.nomeGrupoCategoria}
            description={category && group.nomeGrupoCategoria}
            value={!category && group.codigoGrupoCategoria === currentGroup ? 'Atual' : undefined}
            onPress={() => onChoose({ group, category })}
          />
        );
      })}
    </>
  );
}

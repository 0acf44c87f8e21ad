/*
 * Lets the customer pick a subcategory, delete one or ask for a new one. Tapping an option only
 * changes the local selection, and the button then sends it as a wish. Deleting and adding send
 * their wish at once. Nothing is carried out here: the caller acts on what onWish receives.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { isNo } from '@/core/text';
import { OptionRow } from '@/design-system/components/choice/OptionRow';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import type { Subcategory } from './operations';

/**
 * Only a new subcategory has nothing to refer to yet, so callers must check `to` before they read
 * the subcategory.
 */
export type Wish = { to: 'choose' | 'remove'; subcategory: Subcategory } | { to: 'add' };

interface Props {
  subcategories: Subcategory[];
  currentSubcategory?: number;
  onWish(wish: Wish): void;
}

/** The subcategories of a category. Customers can delete the ones that they have created. */
export function SubcategoriesSheet({ subcategories, currentSubcategory, onWish }: Props) {
  // The prop only sets the first selection; a later change of it doesn't move the selection.
  const [code, setCode] = useState(currentSubcategory);
  // Undefined if the code isn't in the list, for example after a removal, which also disables the
  // button.
  const chosen = subcategories.find(({ codigoCategoria }) => codigoCategoria === code);
  // With 12 as the current code, the button stays disabled until another option is tapped, and
  // again if the customer returns to 12.
  return (
    <>
      <View role="radiogroup" accessibilityLabel="Subcategorias">
        {subcategories.map((subcategory) => (
          <View key={subcategory.codigoCategoria} style={row}>
            <View style={{ flex: 1 }}>
              <OptionRow
                borderless
                kind="radio"
                option={{ id: String(subcategory.codigoCategoria), label: subcategory.nomeCategoria }}
                chosen={subcategory === chosen}
                onPress={(id) => setCode(Number(id))}
              />
            </View>
            {isNo(subcategory.indicadorCategoriaPadraoSistema) && (
              <IconButton
                iconProps={{ name: 'ui-delete' }}
                accessibilityLabel={`Excluir ${subcategory.nomeCategoria}`}
                onPress={() => onWish({ to: 'remove', subcategory })}
              />
            )}
          </View>
        ))}
      </View>
      <NavigationLine
        chevron={false}
        label="Adicionar nova"
        prefixIconProps={{ name: 'add-2' }}
        onPress={() => onWish({ to: 'add' })}
      />
      <Button
        label="CONFIRMAR"
        disabled={!chosen || code === currentSubcategory}
        onPress={() => chosen && onWish({ to: 'choose', subcategory: chosen })}
        style={{ marginTop: 16 }}
      />
    </>
  );
}

/**
 * Without `as const`, the texts would widen to string, which the style types don't accept.
 */
const row = { flexDirection: 'row', alignItems: 'center', gap: 12 } as const;

import { useState } from 'react';
import { View } from 'react-native';
import { isNo } from '@/core/text';
import { OptionRow } from '@/design-system/components/choice/OptionRow';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import type { Category } from './operations';

export type Wish = { to: 'choose' | 'remove'; category: Category } | { to: 'add' };

interface Props {
  categories: Category[];
  currentCategory?: number;
  onWish(wish: Wish): void;
}

/** The categories of a group. Customers can delete the ones that they have created. */
export function CategoriesSheet({ categories, currentCategory, onWish }: Props) {
  const [code, setCode] = useState(currentCategory);
  const chosen = categories.find(({ codigoCategoria }) => codigoCategoria === code);
  return (
    <>
      <View role="radiogroup" accessibilityLabel="Subcategorias">
        {categories.map((category) => (
          <View key={category.codigoCategoria} style={row}>
            <View style={{ flex: 1 }}>
              <OptionRow
                borderless
                kind="radio"
                option={{ id: String(category.codigoCategoria), label: category.nomeCategoria }}
                chosen={category === chosen}
                onPress={(id) => setCode(Number(id))}
              />
            </View>
            {isNo(category.indicadorCategoriaPadraoSistema) && (
              <IconButton
                iconProps={{ name: 'ui-delete' }}
                accessibilityLabel={`Excluir ${category.nomeCategoria}`}
                onPress={() => onWish({ to: 'remove', category })}
              />
            )}
          </View>
        ))}
      </View>
      <NavigationLine label="Adicionar nova" prefixIconProps={{ name: 'add-2' }} onPress={() => onWish({ to: 'add' })} />
      <Button
        label="CONFIRMAR"
        width="auto"
        disabled={!chosen || code === currentCategory}
        onPress={() => chosen && onWish({ to: 'choose', category: chosen })}
        style={{ marginTop: 16 }}
      />
    </>
  );
}

const row = { flexDirection: 'row', alignItems: 'center', gap: 12 } as const;

/*
 * Shows one product of the cart and lets the customer change its quantity or remove it. A new
 * quantity appears at once as a local choice, waits for a pause in useLastOf and then goes through
 * cartChanges, which runs one change at a time. Once the answer is there, the local choice is
 * dropped and the row shows the quantity in the cart again. Removal takes the same path with
 * quantity 0, but without the pause.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';
import { Price } from '../shared/Price';
import { ProductPicture } from '../shared/ProductPicture';
import { ProductTags } from '../shared/ProductTags';
import { Quantity } from '../shared/Quantity';
import { tellFailure } from '../shared/tellFailure';
import { cartChanges } from './cart';
import type { CartItem } from './operations';
import { isShort } from './rules';
import { useLastOf } from './useLastOf';

const DEBOUNCE_TIME_MS = 1000;
const MAX_LABEL_LINES = 2;

export function CartRow({ item, navigation }: { item: CartItem; navigation: Navigation }) {
  const styles = useStyles(CartRowStyles);
  /** The customer's choice that hasn't been sent to the bank yet. */
  const [wanted, setWanted] = useState<number>();
  const name = item.textoNomeProduto;

  const fail = (failure: Error) => tellFailure(failure, { title: 'Ocorreu um problema ao mudar o carrinho' }, navigation);
  // Turns a failure into `false` instead of a rejection, so useLastOf can ignore the promise while
  // remove() uses it to see whether the change worked.
  const send = (quantity: number) =>
    cartChanges.quantity(item, quantity).then(
      () => {
        // Clears the choice only if it is still the one just sent. If the customer went on to 4
        // while 3 was on its way, the answer for 3 must not hide the 4.
        setWanted((now) => (now === quantity ? undefined : now));
        return true;
      },
      (failure) => {
        setWanted(undefined);
        fail(failure);
        return false;
      },
    );
  const { later, forget } = useLastOf(send, DEBOUNCE_TIME_MS);

  async function remove() {
    // A quantity still waiting would otherwise be sent after the removal, for an item that is no
    // longer in the cart.
    forget();
    const { textoCodigoIdentificadorUnidadeEstoqueProduto: skuId, textoCodigoNomeVendedorItemProduto: seller } = item;
    // Puts back the quantity the cart had, not a choice that was still waiting. The values are
    // kept here, so undoing works even when the row is gone.
    const putBack = () => void cartChanges.add(skuId, seller, item.quantidadeProduto).catch(fail);
    if (await send(0)) showToast({ message: 'Produto removido do carrinho.', link: { label: 'Desfazer', onPress: putBack } });
  }

  return (
    <View style={styles.row}>
      <ProductPicture product={item} width={72} />
      <View style={styles.texts}>
        <Label numberOfLines={MAX_LABEL_LINES}>{name}</Label>
        <ProductTags promotions={item.listaPromocaoProduto} />
        <Price product={item} />
        {isShort(item) && (
          <Caption color={styles.critical}>
            {item.quantidadeDisponivelProduto ? `Só há ${item.quantidadeDisponivelProduto} na loja` : 'Esgotado'}
          </Caption>
        )}
        <View style={styles.actions}>
          <Quantity
            value={wanted ?? item.quantidadeProduto}
            of={name}
            onChange={(quantity) => {
              // The choice shows immediately, while later() starts the pause again: quick taps to
              // 2, 3 and 4 send only the 4.
              setWanted(quantity);
              later(quantity);
            }}
          />
          <IconButton
            iconProps={{ name: 'ui-delete' }}
            accessibilityLabel={`Remover ${name}`}
            onPress={() => void remove()}
            style={styles.remove}
          />
        </View>
      </View>
    </View>
  );
}

const CartRowStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', gap: tokens.SizeSpaceSemiregular, paddingVertical: tokens.SizeSpaceSemiregular },
  texts: { flex: 1, gap: tokens.SizeSpaceXsmall },
  actions: { flexDirection: 'row', gap: tokens.SizeSpaceLarge, marginTop: tokens.SizeSpaceXsmall },
  remove: { alignSelf: 'center' },
  critical: tokens.ColorTextCritical,
}));

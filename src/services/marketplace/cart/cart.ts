import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { inLogin } from '@/core/request';
import { KovUser } from '@/core/user';
import { MarketplaceService } from '../shared/MarketplaceService';
import { applyCoupon, type Cart, type CartItem, changeItem, findCart, removeCoupon } from './operations';

const queryKey = ['marketplace', 'cart'];

/** Visitors have none. */
export const useCart = () => useQuery({ queryKey, queryFn: () => findCart(), enabled: KovUser.isUserLoggedIn() }, queryClient);

let last: Promise<unknown> = Promise.resolve();

/** One change at a time: each answers with the whole cart, and places in it move when an item goes. */
function change(ask: () => Promise<Cart>): Promise<Cart> {
  const next = inLogin(last).then(async () => {
    await queryClient.cancelQueries({ queryKey });
    try {
      const cart = await ask();
      queryClient.setQueryData(queryKey, cart);
      return cart;
    } catch (failure) {
      // Nobody knows whether the bank has done it.
      void queryClient.invalidateQueries({ queryKey });
      throw failure;
    }
  });
  last = next.catch(() => {});
  return next;
}

const isSame = (one: CartItem, other: CartItem) => idOfItem(one) === idOfItem(other);
export const idOfItem = (item: CartItem) =>
  `${item.textoCodigoNomeVendedorItemProduto}/${item.textoCodigoIdentificadorUnidadeEstoqueProduto}`;

export const cartChanges = {
  add: (skuId: string, seller: string, quantity: number) =>
    change(() => MarketplaceService.addProductToCart(skuId, seller, quantity)),

  /** With 0 the item goes. */
  quantity: (item: CartItem, quantity: number) =>
    change(() => {
      const items = queryClient.getQueryData<Cart>(queryKey)?.listaItemCarrinho ?? [];
      return changeItem({
        codigoPosicaoItemCarrinho: items.findIndex((each) => isSame(each, item)),
        codigoIdentificadorUnidadeEstoqueProduto: item.textoCodigoIdentificadorUnidadeEstoqueProduto,
        quantidadeProduto: quantity,
      });
    }),

  applyCoupon: (code: string) => change(() => applyCoupon({ textoCodigoCupom: code })),
  removeCoupon: () => change(() => removeCoupon()),
};

import { answerAtHand, changeAnswer, useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { createOnce } from '@/journeys/task/createOnce';
import { inTurn } from '@/journeys/task/inTurn';
import { orNone } from '@/journeys/task/orNone';
import { isUnderAge } from '../shared/errors';
import { MarketplaceService } from '../shared/MarketplaceService';
import { applyCoupon, type Cart, type CartItem, changeItem, findCart, removeCoupon } from './operations';

export const EMPTY_CART: Cart = { valorTotalProduto: 0, valorDesconto: 0 };

/** The bank may refuse the question if the customer hasn't put anything into the cart. */
const loadCart = () =>
  orNone(findCart(), (refusal) => {
    if (isUnderAge(refusal)) throw refusal;
    return EMPTY_CART;
  });

/** Only loaded for customers who are logged in. */
export const useCart = () => useAnswer(loadCart, undefined, { enabled: KovUser.isUserLoggedIn() });

const takeTurn = inTurn();

/** Runs one change at a time, because items are identified by their position, which changes when another item is removed. */
const change = (ask: () => Promise<Partial<Cart>>) =>
  takeTurn(async () => {
    const answer = await ask();
    // Without the cart in the answer, it is loaded again.
    if (isCart(answer)) changeAnswer(loadCart, undefined, () => answer);
    return answer;
  });
const isCart = (answer: Partial<Cart>): answer is Cart => answer.valorTotalProduto !== undefined;

const isSame = (one: CartItem, other: CartItem) => idOfItem(one) === idOfItem(other);
export const idOfItem = (item: CartItem) =>
  `${item.textoCodigoNomeVendedorItemProduto}/${item.textoCodigoIdentificadorUnidadeEstoqueProduto}`;

export const cartChanges = {
  add: (skuId: string, seller: string, quantity: number) =>
    change(() =>
      createOnce({
        key: ['cart', skuId, seller, quantity],
        send: () => MarketplaceService.addProductToCart(skuId, seller, quantity),
        list: async () => (await loadCart()).listaItemCarrinho ?? [],
        // Adding more of the same product only changes its quantity.
        idOf: (item) => `${idOfItem(item)} ${item.quantidadeProduto}`,
        isLike: (item) => item.textoCodigoIdentificadorUnidadeEstoqueProduto === skuId,
        read: () => findCart(),
      }),
    ),

  /** 0 removes the item. */
  quantity: (item: CartItem, quantity: number) =>
    change(async () => {
      const { listaItemCarrinho: items = [] } = await answerAtHand(loadCart);
      return changeItem({
        codigoPosicaoItemCarrinho: items.findIndex((each) => isSame(each, item)),
        codigoIdentificadorUnidadeEstoqueProduto: item.textoCodigoIdentificadorUnidadeEstoqueProduto,
        quantidadeProduto: quantity,
      });
    }),

  applyCoupon: (code: string) => change(() => applyCoupon({ textoCodigoCupom: code })),
  removeCoupon: () => change(() => removeCoupon()),
};

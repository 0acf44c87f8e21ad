import { isRefusal, KovError } from '@/core/errors';
import { answerAtHand, changeAnswer, optional, useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { inTurn } from '@/journeys/task/inTurn';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { MarketplaceService } from '../shared/MarketplaceService';
import { applyCoupon, type Cart, type CartItem, changeItem, findCart, removeCoupon } from './operations';

export const EMPTY_CART: Cart = { valorTotalProduto: 0, valorDesconto: 0 };

/** Only loaded for customers who are logged in. */
export const useCart = () => useAnswer(findCart, undefined, { enabled: KovUser.isUserLoggedIn() });

const takeTurn = inTurn();

/** Runs one change at a time, because items are identified by their position, which changes when another item is removed. */
const change = (ask: () => Promise<Partial<Cart>>) =>
  takeTurn(async () => {
    const answer = await ask();
    // Without the cart in the answer, it is loaded again.
    if (isCart(answer)) changeAnswer(findCart, undefined, () => answer);
    return answer;
  });
const isCart = (answer: Partial<Cart>): answer is Cart => answer.valorTotalProduto !== undefined;

const isSame = (one: CartItem, other: CartItem) => idOfItem(one) === idOfItem(other);
export const idOfItem = (item: CartItem) =>
  `${item.textoCodigoNomeVendedorItemProduto}/${item.textoCodigoIdentificadorUnidadeEstoqueProduto}`;

export const cartChanges = {
  add: (skuId: string, seller: string, quantity: number) =>
    change(async () => {
      const countIn = ({ listaItemCarrinho: items = [] }: Cart) =>
        items.find((item) => item.textoCodigoIdentificadorUnidadeEstoqueProduto === skuId)?.quantidadeProduto ?? 0;
      const before = await optional(findCart());
      try {
        return await MarketplaceService.addProductToCart(skuId, seller, quantity);
      } catch (failure) {
        if (!(failure instanceof KovError) || isRefusal(failure)) throw failure;
        // The answer got lost, but the cart says whether the product is in it.
        const cart = await optional(findCart());
        if (before && cart && countIn(cart) > countIn(before)) return cart;
        throw new Unconfirmed(failure, 'Ainda não sabemos se o produto está no carrinho. Confira antes de adicionar de novo.');
      }
    }),

  /** 0 removes the item. */
  quantity: (item: CartItem, quantity: number) =>
    change(async () => {
      const { listaItemCarrinho: items = [] } = await answerAtHand(findCart);
      return changeItem({
        codigoPosicaoItemCarrinho: items.findIndex((each) => isSame(each, item)),
        codigoIdentificadorUnidadeEstoqueProduto: item.textoCodigoIdentificadorUnidadeEstoqueProduto,
        quantidadeProduto: quantity,
      });
    }),

  applyCoupon: (code: string) => change(() => applyCoupon({ textoCodigoCupom: code })),
  removeCoupon: () => change(() => removeCoupon()),
};

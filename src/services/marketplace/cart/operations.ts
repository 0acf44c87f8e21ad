import { gateway } from '@/core/request';
import type { Product } from '../shared/records';

const checkout = gateway('e2e-checkout');

export interface CartItem extends Product {
  textoNomeVendedor: string;
  quantidadeProduto: number;
  /** How many the seller has in stock. */
  quantidadeDisponivelProduto: number;
}

/** Amounts are in reais. */
export interface Cart {
  listaItemCarrinho?: CartItem[];
  valorTotalProduto: number;
  valorDesconto: number;
  textoCodigoCupom?: string;
}

interface Addition {
  codigoIdentificadorUnidadeEstoqueProduto: string;
  textoNomeVendedorItemProduto: string;
  quantidadeProduto: number;
}

export interface Change {
  /** Starts at 0. */
  codigoPosicaoItemCarrinho: number;
  /** The bank refuses the change if there is a different product in this position by now. */
  codigoIdentificadorUnidadeEstoqueProduto: string;
  /** 0 removes the item. */
  quantidadeProduto: number;
}

const changes = { changes: true } as const;

export const findCart = checkout.post<void, Cart>('v1/consultar-carrinho');
/** May return the new cart, or only confirm that the product is in it. */
export const addToCart = checkout.post<Addition, Partial<Cart>>('v1/adicionar-produto-carrinho', { mayBeEmpty: true });
// All other operations that change the cart return the new one.
export const changeItem = checkout.post<Change, Cart>('v1/alterar-quantidade-produto', changes);
export const applyCoupon = checkout.post<{ textoCodigoCupom: string }, Cart>('v1/aplicar-cupom', changes);
export const removeCoupon = checkout.post<void, Cart>('v1/remover-cupom', changes);

/*
 * Builds the marketplace's icon buttons: the cart with its badge, and the options menu. The hook
 * needs the cart's data, while staticIconButtons gives the menu button without reading the cart. A
 * menu choice either opens a screen or leaves the marketplace.
 */
import type { Navigation } from '@/core/navigation';
import { countOf } from '@/core/text';
import { choose } from '@/journeys/asking/choose';
import { useCart } from '../cart/cart';
import { show } from './build';
import { leaveMarketplace, showAsCustomer } from './ways';

/**
 * The literal types kept by "as const" let openMarketMenu narrow the chosen value to a screen
 * name. The list is readonly for the same reason, so the menu receives a copy.
 */
const options = [
  { label: 'Início do Bazarin', iconName: 'fin-kov-store', value: 'E2EHomeScreen' },
  { label: 'Carrinho', iconName: 'ui-cart', value: 'E2ECartScreen' },
  { label: 'Meus cupons', iconName: 'leisure-ticket', value: 'CouponListScreen' },
  { label: 'Sair do Bazarin', iconName: 'ui-home', value: '' },
] as const;

async function openMarketMenu(navigation: Navigation) {
  const screen = await choose({ title: 'Opções', options: [...options] });
  if (screen === '') leaveMarketplace();
  else if (screen === 'CouponListScreen') showAsCustomer(navigation, screen);
  else if (screen) show(navigation, screen);
}

export const staticIconButtons = (navigation: Navigation) => [
  {
    iconProps: { name: 'ui-more-vert' },
    accessibilityLabel: 'Opções',
    overflowMenuLabel: '',
    onPress: () => void openMarketMenu(navigation),
  },
];

const NO_CART_PRODUCT = 0;

/** The buttons for the cart, with the number of items, and for the menu. */
export function useMarketButtons(navigation: Navigation) {
  const { data } = useCart();
  // Adds up quantities, not lines: two lines with quantities 2 and 3 give 5. Until the cart has
  // loaded the sum is 0, which shows no badge.
  const count = (data?.listaItemCarrinho ?? []).reduce((sum, { quantidadeProduto }) => sum + quantidadeProduto, NO_CART_PRODUCT);
  const cart = {
    iconProps: { name: 'ui-cart', badgeProps: count === NO_CART_PRODUCT ? undefined : { label: count } },
    accessibilityLabel: count === NO_CART_PRODUCT ? 'Carrinho' : `Carrinho, ${countOf(count, 'item', 'itens')}`,
    onPress: () => show(navigation, 'E2ECartScreen'),
  };
  return [cart, ...staticIconButtons(navigation)];
}

/*
 * Renders holdings as rows of a card, where `worthOf` supplies both the sort order and the amount
 * shown, and `openHolding` handles a tap.
 */
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { keyOf, openHolding, worthOf } from './holdings';
import type { HeldProduct } from './operations';

/** The customer's investments by product, highest value first. Tapping one opens it. */
export function HoldingRows({
  title,
  products,
  navigation,
}: {
  title?: string;
  products: HeldProduct[];
  navigation: Navigation;
}) {
  const write = useReais();
  // Sorting works in place, so the list is copied first; otherwise rendering would reorder the
  // caller's array. Products of equal worth keep their given order.
  return (
    <CardRows title={title}>
      {[...products]
        .sort((one, other) => worthOf(other) - worthOf(one))
        .map((product) => (
          <NavigationLine
            key={keyOf(product)}
            label={product.nomeProduto}
            description={product.nomeClasse}
            value={write(worthOf(product))}
            onPress={() => openHolding(product, navigation)}
          />
        ))}
    </CardRows>
  );
}

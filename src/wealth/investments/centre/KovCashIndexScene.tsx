/*
 * Shows a young customer's total invested amount above the rows of holdings. Both are drawn from
 * the same products, so the total covers exactly the holdings listed. With no investments, an
 * invitation takes their place and leads to KovCashOnboarding. That screen is registered for
 * neither adults nor young customers in particular, which lets this screen and the adults' menu
 * both open it.
 */
import type { ScreenProps } from '@/core/navigation';
import { Money } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { useReais } from '@/journeys/amounts/amounts';
import { Loaded } from '@/journeys/pages/Loaded';
import { HoldingRows } from '../portfolio/HoldingRows';
import { useHoldings, worthOf } from '../portfolio/holdings';
import { useAmountsEye } from '../shared/useAmountsEye';

/** The investments of a young customer. */
export default function KovCashIndexScene({ navigation }: ScreenProps) {
  const query = useHoldings();
  // Fetched at the top level because hooks can't be called inside the function given to Loaded,
  // which uses it for the total.
  const write = useReais();
  return (
    <ScreenContainer header={<NavbarHeader title="Investimentos" rightIconButtons={useAmountsEye()} />}>
      <Loaded
        shape="amount"
        query={query}
        empty={{
          picture: <Illustration illustration="aplixAdesao1" size="small" />,
          title: 'Faça seu dinheiro render',
          text: 'Guarde quanto quiser e acompanhe por aqui.',
          action: { label: 'Saber como', opens: 'KovCashOnboarding' },
        }}
      >
        {(products) => (
          <>
            <AmountHead amount={write(Money.sum(products.map((product) => worthOf(product))))} text="Total investido" />
            <HoldingRows title="Seus investimentos" products={products} navigation={navigation} />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/*
 * Shows the benefits storefront with a line for the customer's points. The balance from usePoints
 * goes unchecked to describePoints, which puts it into words, and pressing the line opens the
 * points screen. The other content comes from the shared list of sections, which load their own
 * data.
 */
import type { ScreenProps } from '@/core/navigation';
import { open } from '@/core/open';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Storefront } from '../../storefront';
import { benefitsPlace } from '../coupons/cards';
import { describePoints, usePoints } from '../points/balance';
import { sections } from './sections';

/** The customer's benefits: points, coupons and cashback. */
export default function BenefitsHome({ navigation }: ScreenProps) {
  const points = usePoints();
  return (
    <Storefront header={{ title: 'Vantagens' }} sections={sections} navigation={navigation}>
      <CardRows>
        <NavigationLine
          label="Pontos disponíveis"
          description={describePoints(points)}
          prefixIconProps={{ name: 'vote-star' }}
          onPress={() => void open(benefitsPlace('PointsScreen'), navigation)}
        />
      </CardRows>
    </Storefront>
  );
}

import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { open } from '@/core/open';
import { queryClient } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Storefront } from '../../storefront';
import { benefitsPlace } from '../coupons/cards';
import { describePoints, usePoints } from '../points/balance';
import { createSections } from './sections';

const PAGE = 'benefits home';

/** The customer's benefits: points, coupons and cashback. */
export default function BenefitsHome({ navigation }: ScreenProps) {
  const [sections] = useState(createSections);
  const points = usePoints(navigation);
  useEffect(() => {
    const reload = () => void queryClient.refetchQueries({ queryKey: [PAGE], type: 'active' }, { cancelRefetch: false });
    return navigation.addListener('focus', reload);
  }, [navigation]);
  return (
    <Storefront id={PAGE} header={{ title: 'Vantagens' }} sections={sections} navigation={navigation}>
      <CardRows>
        <NavigationLine
          chevron
          label="Pontos disponíveis"
          description={describePoints(points)}
          prefixIconProps={{ name: 'vote-star' }}
          onPress={() => void open(benefitsPlace('PointsScreen'), navigation)}
        />
      </CardRows>
    </Storefront>
  );
}

import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { Porting } from '../draft';
import { trackingOfPorting } from '../flow';

export const MoreDetailsLine = ({ draft, navigation }: { draft: Porting; navigation: Navigation }) => (
  <NavigationLine
    chevron
    label="Mais detalhes"
    onPress={() =>
      navigation.navigate('PortabilityMoreDetails', {
        contratationSummary: draft.contratationSummary,
        ...trackingOfPorting(draft),
      })
    }
  />
);

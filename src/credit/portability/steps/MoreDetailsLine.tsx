/*
 * Renders the row that opens the full figures of an offer, for both the proposal and the result
 * step. The figures travel as a route parameter, so PortabilityMoreDetails needs no draft or
 * request.
 */
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { Figures } from '../../shared/figures';
import type { Porting } from '../draft';
import { trackingOfPorting } from '../flow';

interface Props {
  draft: Porting;
  figures: Figures;
  navigation: Navigation;
}

export const MoreDetailsLine = ({ draft, figures, navigation }: Props) => (
  <NavigationLine
    label="Mais detalhes"
    onPress={() =>
      navigation.navigate('PortabilityMoreDetails', {
        contratationSummary: figures,
        ...trackingOfPorting(draft),
      })
    }
  />
);

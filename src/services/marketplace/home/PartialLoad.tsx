import { View } from 'react-native';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { retry } from '@/journeys/task/retry';

/** Says that some sections couldn't be loaded, wherever the customer has scrolled to. */
export const PartialLoad = ({ error, refetch }: { error: Error; refetch(): unknown }) => (
  <View accessibilityLiveRegion="polite" style={{ marginBottom: 8 }}>
    <Label>Dados não carregados</Label>
    <Caption>Alguns conteúdos não foram carregados completamente.</Caption>
    <LinkNavigation {...retry(error, refetch)} />
  </View>
);

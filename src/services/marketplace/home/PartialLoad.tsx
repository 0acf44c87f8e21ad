import { useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { queryClient } from '@/core/query';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';

const cache = queryClient.getQueryCache();

/** Shows a message if some sections couldn't be loaded, wherever the customer has scrolled to. */
export function PartialLoad({ page }: { page: string }) {
  const hasFailed = useSyncExternalStore(cache.subscribe, () =>
    cache
      .findAll({ queryKey: [page], type: 'active' })
      .some(({ state }) => state.status === 'error' && state.fetchStatus === 'idle'),
  );
  const retry = () =>
    void queryClient.refetchQueries({ queryKey: [page], type: 'active', predicate: ({ state }) => state.status === 'error' });
  if (!hasFailed) return null;
  return (
    <View accessibilityLiveRegion="polite" style={{ marginBottom: 8 }}>
      <Label>Dados não carregados</Label>
      <Caption>Alguns conteúdos não foram carregados completamente.</Caption>
      <LinkNavigation label="Tentar de novo" onPress={retry} />
    </View>
  );
}

import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { ServedPage } from '../quote/served/ServedPage';
import type { Template } from '../quote/served/template';

interface Props {
  navigation: Navigation;
  /** The product that determines the insurer. */
  product: string;
  load(): Promise<Template>;
}

export function ChannelsPage({ navigation, product, load }: Props) {
  const query = useQuery({ queryKey: ['insurance contacts', product], queryFn: load }, queryClient);
  return <ServedPage navigation={navigation} query={query} heading="Fale com a seguradora" />;
}

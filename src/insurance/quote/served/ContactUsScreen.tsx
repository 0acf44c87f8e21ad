import { useQuery } from '@tanstack/react-query';
import type { ScreenProps } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { fetchContacts } from './contacts';
import { ServedPage } from './ServedPage';

/** The insurer's contact details, for things that can't be done in the app. */
export default function ContactUsScreen({ navigation, route }: ScreenProps<{ produto?: string; versao?: string }>) {
  const { produto = 'seguros', versao = 'v1' } = route.params;
  const query = useQuery(
    { queryKey: ['insurance contacts', produto, versao], queryFn: () => fetchContacts({ produto, versao }) },
    queryClient,
  );
  return <ServedPage navigation={navigation} query={query} heading="Fale com a seguradora" />;
}

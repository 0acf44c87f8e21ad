import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { fetchContacts } from './contacts';
import { ServedPage } from './ServedPage';

/** The insurer's contact details, for things that can't be done in the app. */
export default function ContactUsScreen({ navigation, route }: ScreenProps<{ produto?: string; versao?: string }>) {
  const { produto = 'seguros', versao = 'v1' } = route.params;
  const query = useAnswer(fetchContacts, { produto, versao });
  return <ServedPage navigation={navigation} query={query} heading="Fale com a seguradora" />;
}

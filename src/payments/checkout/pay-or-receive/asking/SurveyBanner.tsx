import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { findResearch } from './operations';

/** Invites the customer to rate the service if the bank has a survey. If that can't be loaded, nothing is shown. */
export function SurveyBanner({ mci, navigation }: { mci: string; navigation: Navigation }) {
  const queryFn = async () => (await findResearch({ mci })) ?? {};
  const { data, refetch } = useQuery({ queryKey: ['pay-or-receive', 'survey', mci], queryFn, gcTime: 0 }, queryClient);
  const { researchId, bannerText, conteudo } = data ?? {};
  if (researchId === undefined || !bannerText) return null;
  const rate = () =>
    navigation.navigate('ServiceRatingScreen', { parameters: { researchId }, conteudo, setInitStar: () => void refetch() });
  return (
    <CardRows>
      <NavigationLine chevron label={bannerText} prefixIconProps={{ name: 'chat-bubble' }} onPress={rate} />
    </CardRows>
  );
}

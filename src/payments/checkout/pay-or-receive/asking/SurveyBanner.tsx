import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { findResearch } from './operations';

/** Invites the customer to rate the service if the bank has a survey. If that can't be loaded, nothing is shown. */
export function SurveyBanner({ mci, navigation }: { mci: string; navigation: Navigation }) {
  const { data, refetch } = useAnswer(findResearch, { mci });
  const { researchId, bannerText, conteudo } = data ?? {};
  if (researchId === undefined || !bannerText) return null;
  const rate = () =>
    navigation.navigate('ServiceRatingScreen', { parameters: { researchId }, conteudo, setInitStar: () => void refetch() });
  return (
    <CardRows>
      <NavigationLine label={bannerText} prefixIconProps={{ name: 'chat-bubble' }} onPress={rate} />
    </CardRows>
  );
}

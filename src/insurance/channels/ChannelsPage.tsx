/*
 * Shows the insurer's contact channels: the caller passes the question that loads the template,
 * and the page hands its query to `ServedPage` under a fixed heading.
 */
import type { Navigation } from '@/core/navigation';
import { type Question, useAnswer } from '@/core/query';
import { ServedPage } from '../quote/served/ServedPage';
import type { Template } from '../quote/served/template';

interface Props {
  navigation: Navigation;
  load: Question<void, Template>;
}

export function ChannelsPage({ navigation, load }: Props) {
  const query = useAnswer(load);
  return <ServedPage navigation={navigation} query={query} heading="Fale com a seguradora" />;
}

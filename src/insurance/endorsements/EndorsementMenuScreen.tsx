import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ServedPage } from '../quote/served/ServedPage';
import { fetchEndorsementMenu, type PolicyKey } from './operations';
import { menuOf } from './versions';

export type EndorsementProps = ScreenProps<PolicyKey>;

/** The changes to a policy that the insurer allows. */
export default function EndorsementMenuScreen({ navigation, route }: EndorsementProps) {
  const { proposalId, product } = route.params;
  const menu = menuOf(product);
  const query = useAnswer(fetchEndorsementMenu, { proposalId, menu });
  return <ServedPage navigation={navigation} query={query} heading="Alterar seguro" />;
}

import type { Navigation } from '@/core/navigation';
import { Note } from '@/journeys/pages/Note';
import { handleHiring } from './hire';
import { OfferSummary } from './OfferSummary';
import type { Offer } from './operations';
import { RequestPage } from './RequestPage';

interface Props {
  navigation: Navigation;
  route: { name: string; params: { offer: Offer; cardType: string } };
}

export default ({ navigation, route }: Props) => (
  <RequestPage page="socialSavings" route={route} action="Pedir cartão" onSubmit={() => handleHiring(route.params, navigation)}>
    <OfferSummary offer={route.params.offer} />
    <Note>Você retira o cartão na sua agência de relacionamento.</Note>
  </RequestPage>
);

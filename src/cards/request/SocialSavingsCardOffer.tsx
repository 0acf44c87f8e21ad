/*
 * Shows a social savings card and requests it directly, outside `requestFlow`: there are no
 * further choices to make. No `offer` is passed to the page, so it has no stepper.
 */
import type { ScreenProps } from '@/core/navigation';
import { Note } from '@/journeys/pages/Note';
import { handleHiring } from './hire';
import { OfferSummary } from './OfferSummary';
import type { Offer } from './operations';
import { RequestPage } from './RequestPage';

type Props = ScreenProps<{ offer: Offer; cardType: string }>;

export default ({ navigation, route }: Props) => (
  <RequestPage
    page="socialSavings"
    route={route}
    navigation={navigation}
    action="Pedir cartão"
    onSubmit={() => handleHiring(route.params, navigation)}
  >
    <OfferSummary offer={route.params.offer} />
    <Note>Você retira o cartão na sua agência de relacionamento.</Note>
  </RequestPage>
);

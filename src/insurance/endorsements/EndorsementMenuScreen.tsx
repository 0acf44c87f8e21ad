/*
 * Shows the menu of changes for one policy. `menuOf` picks the menu by product, the query fetches
 * it for the proposal, and `ServedPage` receives the query along with the route's parameters. This
 * screen adds a message with a way to contact the insurer.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Message } from '@/journeys/pages/Message';
import { ServedPage } from '../quote/served/ServedPage';
import { fetchEndorsementMenu, type PolicyKey } from './operations';
import { menuOf } from './versions';

export type EndorsementProps = ScreenProps<PolicyKey>;

/** The changes to a policy that the insurer allows. */
export default function EndorsementMenuScreen({ navigation, route }: EndorsementProps) {
  const { proposalId, product } = route.params;
  const menu = menuOf(product);
  const query = useAnswer(fetchEndorsementMenu, { proposalId, menu });
  const openContacts = () => navigation.navigate('ContactUs', { produto: product });
  // Before an answer arrives the length is undefined, not 0, so the message appears only for a
  // menu that is really empty.
  return (
    <ServedPage navigation={navigation} query={query} heading="Alterar seguro" known={route.params}>
      {query.data?.items.length === 0 && (
        <Message
          iconName="ui-information"
          title="Nada pode ser alterado por aqui agora"
          text="A seguradora ajuda você com este seguro."
          action={{ label: 'Falar com a seguradora', onPress: openContacts }}
        />
      )}
    </ServedPage>
  );
}

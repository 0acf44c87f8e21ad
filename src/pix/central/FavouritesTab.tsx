/*
 * Lists the saved recipients, with a search, and starts a payment when one is pressed. The query
 * supplies the rows, and both removing a favourite and refreshing the list ask the bank again
 * instead of changing the rows here. `payFavourite` gets all the properties of the tab, so it can
 * pass on a payment or lead the customer back to the tab for keys.
 */
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { IconButton } from '@/design-system/components/press/IconButton';
import { SearchCards } from '@/journeys/lists/SearchCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { removeFavourite } from '../payment/payee/FavouriteRow';
import { payeeOfFavourite } from '../payment/payee/known/known';
import { PayeeLine } from '../payment/payee/known/PayeeLine';
import { payFavourite } from '../payment/payee/known/payAgain';
import { type Favourite, listFavorites } from '../payment/payee/operations';
import { getKeyLabelWithoutType } from '../shared/key';
import type { TabProps } from './tabs';

/**
 * These are the texts that the search looks through: the recipient's name, the customer's own name
 * for them, and the key as it is displayed. A favourite may lack a key, and then `key &&` keeps
 * the label function from being called without one.
 */
const textsOf = (favourite: Favourite) => {
  const { nomePessoaPreferida, nomePersonalizadoPessoaPreferida, codigoIdentificadorBancoCentral: key } = favourite;
  return [nomePessoaPreferida, nomePersonalizadoPessoaPreferida, key && getKeyLabelWithoutType(key)];
};

/** Recipients that the customer has saved after a payment. */
export function FavouritesTab(way: TabProps) {
  // The query's input says whether a company is logged in.
  const query = useAnswer(listFavorites, { isPjLogado: KovUser.isPJ() });

  async function remove(favourite: Favourite) {
    // The list is only loaded again if `removeFavourite` reports a removal. If the customer
    // declines, the rows stay as they are.
    if (await removeFavourite(favourite.codigoSequencial)) await query.refetch();
  }

  return (
    <Loaded
      query={query}
      empty={{
        iconName: 'star',
        title: 'Ainda não tem favorito aqui.',
        text: 'Depois de um Pix, você pode guardar quem recebeu.',
      }}
    >
      {(favourites) => (
        <SearchCards
          placeholder="Busque por nome ou chave"
          minimumLength={3}
          sections={[{ key: 'all', data: favourites }]}
          textsOf={textsOf}
          onRefresh={query.refetch}
          keyExtractor={({ codigoSequencial }) => String(codigoSequencial)}
          renderRow={(favourite) => (
            <PayeeLine
              payee={payeeOfFavourite(favourite)}
              nickname={favourite.nomePersonalizadoPessoaPreferida}
              onPress={() => void payFavourite(favourite, way)}
              action={
                <IconButton
                  iconProps={{ name: 'ui-delete' }}
                  accessibilityLabel={`Remover ${favourite.nomePersonalizadoPessoaPreferida || favourite.nomePessoaPreferida}`}
                  onPress={() => void remove(favourite)}
                  style={{ alignSelf: 'center' }}
                />
              }
            />
          )}
        />
      )}
    </Loaded>
  );
}

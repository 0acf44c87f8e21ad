/*
 * Shows one row that adds the payee to the favourites or removes it, depending on whether the
 * answer of `searchFavorite` holds a `codigoSequencial`. Adding goes from a press to the naming
 * sheet and from there to `include`. Removing goes through `removeFavourite`, which asks first.
 * Both paths finish by writing the new state into the answer with `changeAnswer`, so they must use
 * the same query that the row reads with.
 */
import { changeAnswer, useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { KovBottomSheet } from '@/ui-kit/overlays/KovBottomSheet';
import { deleteFavorite, type FavouriteQuery, includeFavorite, searchFavorite } from './operations';
import type { Payee } from './payee';

/**
 * The sheet's `id` and the calls that show and hide it must all use this value.
 */
const NAMING = 'PIX_PAYMENT_FAVORITE_BOTTOM_SHEET';
const MARGINS = { marginVertical: 40, marginHorizontal: 25 };

/** Identifies the recipient among the favourites. */
const favouriteQuery = ({ key, account, ispb }: Payee): FavouriteQuery => ({
  isPjLogado: KovUser.isPJ(),
  ...(account
    ? {
        codigoBanco: ispb,
        codigoAgencia: account.branch,
        codigoConta: account.number.replace(/[^a-z\d]/gi, ''),
        numeroVariacaoPoupancaPreferido: account.variation,
        codigoTipoContaPreferido: account.type,
      }
    : { codigoIdentificadorBancoCentral: key?.toLowerCase() }),
});

/**
 * Resolves to true once the favourite is deleted, and to false if the customer declines or the
 * deletion yields nothing. It doesn't change the answer of `searchFavorite`, so the caller has to
 * do that, as `press` does.
 */
export async function removeFavourite(codigoSequencial: number): Promise<boolean> {
  const agreed = await ask({
    lead: 'Favoritos',
    title: 'Gostaria de remover este Favorito?',
    text: 'Você poderá adicionar novamente quando desejar.',
    yes: 'REMOVER FAVORITO',
    no: 'CANCELAR',
  });
  if (!agreed) return false;
  const removed = await run(() => deleteFavorite({ isPjLogado: KovUser.isPJ(), codigoSequencial }));
  if (removed) showToast({ message: 'Removido dos Favoritos.', position: 'top', iconName: 'ui-subtract', ...MARGINS });
  return removed !== undefined;
}

/** A row for adding the recipient to the favourites or removing them. */
export function FavouriteRow({ payee }: { payee: Payee }) {
  const query = favouriteQuery(payee);
  const { data: favourite } = useAnswer(searchFavorite, query);
  // Undefined while there is no answer yet, and also if the answer has no number. The row offers
  // to add in both cases.
  const number = favourite?.codigoSequencial;

  async function press() {
    // Nothing is saved yet: the sheet calls `include` once a name is confirmed. After a removal,
    // the empty object leaves `number` undefined, so the row offers to add again.
    if (number === undefined) KovBottomSheet.show(NAMING);
    else if (await removeFavourite(number)) changeAnswer(searchFavorite, query, () => ({}));
  }

  async function include(nomePersonalizadoPessoaPreferida: string) {
    KovBottomSheet.hide(NAMING);
    const included = await run(async () => {
      // The payee may already be a favourite, if an earlier answer got lost.
      const known = await searchFavorite(query);
      // An existing favourite is returned as it is, so the name just typed isn't sent.
      if (known.codigoSequencial !== undefined) return known;
      return includeFavorite({
        ...query,
        nomePersonalizadoPessoaPreferida,
        nomePessoaPreferida: payee.name,
        nomeISPBBancoRecebedor: payee.bank,
        codigoBanco: payee.ispb,
        codigoTipoPessoaPreferida: payee.person,
        codigoTipoChavePreferida: payee.key ? 1 : 0,
        numeroIdentificadorPessoaPreferida: payee.document,
      });
    });
    // Without a result, the answer stays as it was and the row still offers to add.
    if (included) changeAnswer(searchFavorite, query, () => included);
  }

  return (
    <>
      <NavigationLine
        label={number === undefined ? 'Adicionar favorito' : 'Remover favorito'}
        prefixIconProps={{ name: number === undefined ? 'star' : 'star-full' }}
        onPress={() => void press()}
      />
      <KovBottomSheet id={NAMING} dismissOnOutsidePress>
        <KovBottomSheet.Input
          lead="FAVORITOS"
          title="Incluir na sua lista de favoritos."
          description="Dê um nome para este Favorito."
          label="Nome"
          maxLength={140}
          required
          primaryButtonTitle="CONFIRMAR"
          onPressOk={(name: string) => void include(name)}
        />
      </KovBottomSheet>
    </>
  );
}

import { BUNDLES, BundleManager } from '@/core/bundles';
import { screenRecord } from '@/core/navigation';
import { NewsService } from '@/core/publisher';
import { changeAnswer, useAnswer } from '@/core/query';
import { PreferencesPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { canOpen } from '@/journeys/entries/canOpen';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';

const multibank = { ...screenRecord('EventsStatement'), targetBundle: BUNDLES.INVESTIMENTO };

/** Customers who have hidden the offer in one of their accounts don't see it in the others. Companies only have the one in use. */
function visibilityKey() {
  const { branch = '', number = '' } = (KovUser.isPJ() ? KovUser.numbers : KovUser.currentClient?.accounts[0]?.accountPF) ?? {};
  return `${branch}${number}INFO_CARD_VISIBLE`;
}

/** Without one of its texts, the offer can still be understood. */
const textOf = (titulo: string) =>
  NewsService.requestNewsByTitle({ titulo, diretorio: 505208 }).then(
    ({ response }) => response[0]?.resumo,
    () => undefined,
  );

/** Texts of the offer, or null if it shouldn't be shown. */
async function findOffer() {
  if ((await PreferencesPersistenceAS.getValue(visibilityKey(), BUNDLES.EXTRATO)) === 'false') return null;
  const [title, description] = await Promise.all(
    ['titulo_oferta_extrato_multibanco', 'texto_oferta_extrato_multibanco'].map(textOf),
  );
  return title || description ? { title, description } : null;
}

function dismiss() {
  changeAnswer(findOffer, undefined, () => null);
  PreferencesPersistenceAS.setValue(visibilityKey(), 'false', BUNDLES.EXTRATO).catch(() => {});
}

function onPressNavigateEventsStatement() {
  dismiss();
  void BundleManager.openBundle(multibank.targetBundle, { currentClient: '{}' }, multibank.target);
}

/** An offer for the statement of all banks. It disappears once it has been opened or closed. */
export function MultibankCard() {
  const { data: texts } = useAnswer(findOffer, undefined, { enabled: canOpen(multibank) });
  if (!texts) return null;
  return (
    <KovInfoCard
      {...texts}
      icon="business-graph-bar-12"
      buttonLabel="Vamos lá"
      buttonAction={onPressNavigateEventsStatement}
      onCloseAction={dismiss}
    />
  );
}

import { track } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { getFirstNewsTextByTitle, parseNews } from '@/core/publisher';
import { useAnswer } from '@/core/query';
import { targetOfLink } from '@/journeys/entries/targetOfLink';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';

interface Banner {
  id: string;
  title: string;
  /** A link in the format of campaigns. */
  action?: unknown;
}

async function findImportantBanner(): Promise<Banner | null> {
  const text = await getFirstNewsTextByTitle({ titulo: 'qel-welcome-banner', diretorio: 505208, localizacao: 7 });
  const banner = parseNews<Banner | undefined>(text, undefined);
  return typeof banner?.title === 'string' ? banner : null;
}

/** A message for new customers. If it can't be loaded, nothing is shown. */
export function ImportantBanner({ navigation }: { navigation: Navigation }) {
  const { data: banner, refetch } = useAnswer(findImportantBanner);
  if (!banner) return null;
  const target = targetOfLink(banner.action);

  function doImportantBannerAction() {
    if (target) void open(target, navigation);
    track({ category: 'ImportantWelcomeBanner', action: `Interação campanha ${banner?.id}`, name: 'ImportantWelcomeBanner' });
    void refetch();
  }

  return (
    <KovInfoCard
      icon="ui-information"
      title={banner.title}
      buttonLabel={target && 'Saiba mais'}
      buttonAction={doImportantBannerAction}
    />
  );
}

/*
 * Loads a published message and hands it as a card to AfterOptional, which decides whether it
 * comes above or below the children. The answer has three cases: undefined while there is none,
 * null if nothing usable is published, and a Banner to draw. A failed request counts as known too,
 * so the children needn't wait for the whole delay.
 */
import type { ReactNode } from 'react';
import { track } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { getFirstNewsTextByTitle, parsePublished } from '@/core/publisher';
import { useAnswer } from '@/core/query';
import { targetOfLink } from '@/journeys/entries/targetOfLink';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';
import { AfterOptional } from './AfterOptional';

interface Banner {
  id: string;
  title: string;
  /** A link in the format of campaigns. */
  action?: unknown;
}

async function findImportantBanner(): Promise<Banner | null> {
  const text = await getFirstNewsTextByTitle({ titulo: 'qel-welcome-banner', diretorio: 505208, localizacao: 7 });
  const banner = parsePublished<Banner | undefined>(text, undefined);
  // Must be null and not undefined, because isKnown below takes undefined for an answer that is
  // still awaited.
  return typeof banner?.title === 'string' ? banner : null;
}

/** A message for new customers, above the rest of the screen. If it can't be loaded, it's missing. */
export function ImportantBanner({ navigation, children }: { navigation: Navigation; children: ReactNode }) {
  const { data: banner, error, refetch } = useAnswer(findImportantBanner);
  const target = targetOfLink(banner?.action);

  function doImportantBannerAction() {
    // A banner without a usable link has no target, and then the card gets no button label either.
    if (target) void open(target, navigation);
    track({ category: 'ImportantWelcomeBanner', action: `Interação campanha ${banner?.id}`, name: 'ImportantWelcomeBanner' });
    // Asks for the banner again after a press, without waiting for the target to open.
    void refetch();
  }

  const card = banner && (
    <KovInfoCard
      icon="ui-information"
      title={banner.title}
      buttonLabel={target && 'Saiba mais'}
      buttonAction={doImportantBannerAction}
    />
  );
  return (
    <AfterOptional isKnown={banner !== undefined || error !== null} part={card}>
      {children}
    </AfterOptional>
  );
}

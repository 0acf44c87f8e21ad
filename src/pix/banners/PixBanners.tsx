/*
 * Fetches the banners for one place, draws them as a row and reports each press to analytics under
 * the banner's id.
 */
import { track } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import type { Banner } from '@/journeys/banners/Banner';
import { BannerRow } from '@/journeys/banners/BannerRow';
import { type BannerPlace, findPixBanners } from './operations';

function sendEventBannerSectionClick({ id }: Banner) {
  // An id of "abc" gives the action CLICK||BANNER||ABC and the name PIX||BANNER||ABC.
  const banner = `BANNER||${id}`.toUpperCase();
  track({ category: 'PIX', action: `CLICK||${banner}`, name: `PIX||${banner}` });
}

/** Shows banners of the bank. While they load, or if that fails, nothing is drawn. */
export function PixBanners({ place, navigation }: { place: BannerPlace; navigation: Navigation }) {
  const { data } = useAnswer(findPixBanners, { local: place });
  // An empty list counts as no banners too.
  if (!data?.banners?.length) return null;
  return <BannerRow banners={data.banners} navigation={navigation} onPress={sendEventBannerSectionClick} />;
}

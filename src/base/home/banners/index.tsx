/*
 * Feeds the home's widget framework with banners and shows them in a row. A press sets the widget
 * context from the banner's link and is then tracked, with the banner's own event for PJ users.
 */
import { track } from '@/core/analytics';
import { KovUser } from '@/core/user';
import type { Banner } from '@/journeys/banners/Banner';
import { BannerRow } from '@/journeys/banners/BannerRow';
import { defineWidget, setWidgetContext, type WidgetViewProps } from '@/journeys/widget';
import { findBanners } from './operations';

function report({ id, link, categoria, acao, evento }: Banner) {
  setWidgetContext(`Banner_${link}`);
  if (KovUser.isPJ()) track({ category: categoria ?? '', action: acao ?? '', name: evento ?? '' });
  else track({ category: 'HOME', action: 'CLICK', name: String(id) });
}

const Banners = ({ data, navigation }: WidgetViewProps<Banner[]>) => (
  <BannerRow banners={data} navigation={navigation} onPress={report} />
);

export const bannerWidget = defineWidget<Banner[]>({
  id: 'banners',
  // Banners without an image are dropped before `isEmpty` looks, so two without `imagem` count as
  // none.
  load: async () => ((await findBanners()).banners ?? []).filter(({ imagem }) => imagem),
  isEmpty: (banners) => banners.length === 0,
  view: Banners,
  isRow: true,
});

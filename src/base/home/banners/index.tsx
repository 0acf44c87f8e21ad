import { track } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { PressArea } from '@/design-system/press/PressArea';
import { useTokens } from '@/design-system/theme';
import { defineWidget, setWidgetContext, type WidgetViewProps } from '@/journeys/widget';
import { KovImage } from '@/ui-kit/picture/KovImage';
import { targetOfLink } from '../notices/targets';
import { CardRow } from '../widgets/CardRow';
import { type Banner, findBanners } from './operations';

/** Height over width of the pictures that the bank's editors make. */
const PROPORTION = 120 / 328;

function press({ id, link, categoria, acao, evento }: Banner, navigation: Navigation) {
  setWidgetContext(`Banner_${link}`);
  if (KovUser.isPJ()) track({ category: categoria ?? '', action: acao ?? '', name: evento ?? '' });
  else track({ category: 'HOME', action: 'CLICK', name: id });
  const target = targetOfLink(link);
  if (target) void open(target, navigation);
}

function Banners({ data, navigation }: WidgetViewProps<Banner[]>) {
  const { SizeBorderRadiusLarge } = useTokens();
  return (
    <CardRow
      data={data}
      renderCard={(banner) => (
        <PressArea
          accessible
          accessibilityLabel={banner.textoAlternativo}
          feedback="opacity"
          debounceTime={500}
          onPress={() => press(banner, navigation)}
        >
          <KovImage
            source={{ uri: banner.imagem }}
            cacheKey={`${banner.id} ${banner.dataValidade ?? ''}`}
            style={{ width: '100%', aspectRatio: 1 / PROPORTION, borderRadius: SizeBorderRadiusLarge }}
          />
        </PressArea>
      )}
    />
  );
}

export const bannerWidget = defineWidget<Banner[]>({
  id: 'banners',
  load: async () => (await findBanners()).banners ?? [],
  isEmpty: (banners) => banners.length === 0,
  view: Banners,
  isRow: true,
});

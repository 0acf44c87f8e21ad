import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { PressArea } from '@/design-system/press/PressArea';
import { useTokens } from '@/design-system/theme';
import { KovImage } from '@/ui-kit/picture/KovImage';
import { targetOfLink } from '../entries/targetOfLink';
import { CardRow } from '../lists/CardRow';
import type { Banner } from './Banner';

/** Height over width of the pictures that the bank's editors make. */
const PROPORTION = 120 / 328;

interface Props {
  banners: Banner[];
  navigation: Navigation;
  /** Runs before the banner's link is opened. */
  onPress(banner: Banner): void;
}

/** The bank's advertisements, side by side. */
export function BannerRow({ banners, navigation, onPress }: Props) {
  const { SizeBorderRadiusLarge } = useTokens();
  function press(banner: Banner) {
    onPress(banner);
    const target = targetOfLink(banner.link);
    if (target) void open(target, navigation);
  }
  return (
    <CardRow
      data={banners}
      renderCard={(banner) => (
        <PressArea
          accessible
          accessibilityLabel={banner.textoAlternativo}
          feedback="opacity"
          debounceTime={500}
          onPress={() => press(banner)}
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

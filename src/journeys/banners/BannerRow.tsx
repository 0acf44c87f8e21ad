import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { targetOfLink } from '../entries/targetOfLink';
import { CardRow } from '../lists/CardRow';
import type { Banner } from './Banner';
import { BannerPicture } from './BannerPicture';

interface Props {
  banners: Banner[];
  navigation: Navigation;
  /** Called before the banner's link is opened. */
  onPress(banner: Banner): void;
}

/** A row of the bank's advertisements. */
export function BannerRow({ banners, navigation, onPress }: Props) {
  function press(banner: Banner) {
    onPress(banner);
    const target = targetOfLink(banner.link);
    if (target) void open(target, navigation);
  }
  return (
    <CardRow
      data={banners}
      renderCard={(banner) => (
        <BannerPicture
          label={banner.textoAlternativo}
          uri={banner.imagem}
          cacheKey={`${banner.id} ${banner.dataValidade ?? ''}`}
          onPress={() => press(banner)}
        />
      )}
    />
  );
}

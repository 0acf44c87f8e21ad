import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { useEntries } from '../entries';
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

/** A row of the bank's advertisements, as far as they are for this customer. */
export function BannerRow({ banners, navigation, onPress }: Props) {
  const entries = useEntries(
    banners.map((banner) => ({ id: banner.id, label: banner.textoAlternativo, target: targetOfLink(banner.link), banner })),
  );
  return (
    <CardRow
      data={entries}
      renderCard={({ target, banner }) => (
        <BannerPicture
          label={banner.textoAlternativo}
          uri={banner.imagem}
          // Not its id, because a banner of another screen may have the same one.
          cacheKey={`${banner.imagem} ${banner.dataValidade ?? ''}`}
          onPress={() => {
            onPress(banner);
            if (target) void open(target, navigation);
          }}
        />
      )}
    />
  );
}

import { View, type ViewStyle } from 'react-native';
import { FeatureFlag } from '@/core/features';
import { KovWebView } from '@/ui-kit/web/KovWebView';

const PLAYER = 'autoplay=0&playsinline=1&modestbranding=1&showinfo=0&rel=0&fs=1&iv_load_policy=3&controls=3';

/** A video that loads only when it is played. Shows nothing if no video host is configured. */
export function VideoEmbed({ id, style }: { id: string; style?: ViewStyle }) {
  const host = FeatureFlag.getFeatureValue('CARD_VIDEO_HOST');
  // An id made of dots would lead out of the player's folder, even if encoded.
  if (!host || /^\.+$/.test(id)) return null;
  return (
    <View style={style}>
      <KovWebView
        source={{ uri: `https://${host}/embed/${encodeURIComponent(id)}/?${PLAYER}` }}
        accessibilityLabel="Vídeo"
        scalesPageToFit
        allowsInlineMediaPlayback
      />
    </View>
  );
}

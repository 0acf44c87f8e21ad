import type { StyleProp, ViewStyle } from 'react-native';

export interface KovWebViewProps {
  /** Only HTTPS, and the same holds for links on the page. */
  source: { uri: string };
  scalesPageToFit?: boolean;
  allowsInlineMediaPlayback?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  onLoadEnd?(): void;
  /** Called if the page can't be loaded, or if the phone has ended it. Browsers don't report that for frames, and show their own message there. */
  onError?(): void;
}

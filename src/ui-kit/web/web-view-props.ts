import type { StyleProp, ViewStyle } from 'react-native';

export interface KovWebViewProps {
  /** Only https is shown, also of what the page leads to. */
  source: { uri: string };
  scalesPageToFit?: boolean;
  allowsInlineMediaPlayback?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  onLoadEnd?(): void;
  /** The page didn't come. A browser doesn't tell this of a frame: it shows its own words there. */
  onError?(): void;
}

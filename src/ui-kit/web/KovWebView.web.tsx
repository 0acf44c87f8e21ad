import { View } from 'react-native';
import { isSecurePage } from '@/core/records';
import type { KovWebViewProps } from './web-view-props';

/** Without a least height of 0 a frame never gets lower than 150, and covers what follows it. */
const frame = { flex: 1, minHeight: 0, width: '100%', border: 0 };

/** A page of the web, in a closed frame: it can't reach the application or its storage, nor lead the window elsewhere. */
export function KovWebView({ source: { uri }, accessibilityLabel = 'Página da internet', style, onLoadEnd }: KovWebViewProps) {
  if (!isSecurePage(uri)) return null;
  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        src={uri}
        title={accessibilityLabel}
        sandbox="allow-scripts allow-forms"
        referrerPolicy="no-referrer"
        onLoad={onLoadEnd}
        style={frame}
      />
    </View>
  );
}

import { View } from 'react-native';
import { isSecurePage } from '@/core/records';
import type { KovWebViewProps } from './web-view-props';

/** Without `minHeight: 0`, the frame is always at least 150 high and covers what is below it. */
const frame = { flex: 1, minHeight: 0, width: '100%', border: 0 };

/** Shows a web page in a sandboxed frame: it has no access to the application or its storage, and can't navigate the window. */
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

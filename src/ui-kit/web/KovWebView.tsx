import { View } from 'react-native';
import { WebView } from 'react-native-webview';
import { CONNECTION_ERROR_MESSAGE } from '@/core/errors';
import { isSecurePage } from '@/core/records';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovText } from '../basics/KovText';
import type { KovWebViewProps } from './web-view-props';

const FailureStyles = createStyles((tokens) => ({
  cover: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    justifyContent: 'center',
    padding: tokens.SizeSpaceRegular,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  text: { textAlign: 'center' },
}));

// Addresses that aren't on this list are opened in other applications without asking. So we allow all of them here, and `mayLoad`
// decides.
const ALL = ['*'];
const mayLoad = ({ url }: { url: string }) => isSecurePage(url) || url === 'about:blank';

/** Shows a web page, which has no access to the application. */
export function KovWebView(props: KovWebViewProps) {
  if (!isSecurePage(props.source.uri)) return null;
  const gone = () => props.onError?.();
  return (
    <WebView
      {...props}
      originWhitelist={ALL}
      onShouldStartLoadWithRequest={mayLoad}
      // Without these, customers would read English, and after an error also technical details.
      renderError={() => <Failure />}
      downloadingMessage="Baixando o arquivo"
      lackPermissionToDownloadMessage="Permita o acesso aos arquivos nos ajustes do celular para baixar este."
      // The phone may end a page to save memory, often while another app is open. Only an empty white area remains of it.
      onContentProcessDidTerminate={gone}
      onRenderProcessGone={gone}
    />
  );
}

function Failure() {
  const styles = useStyles(FailureStyles);
  return (
    <View style={styles.cover}>
      <KovText style={styles.text}>{CONNECTION_ERROR_MESSAGE}</KovText>
    </View>
  );
}

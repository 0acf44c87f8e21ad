/*
 * Opens the address from the route's parameters in a web view. An address that doesn't pass the
 * check gets a message and never reaches the web view. The inner component follows the loading: an
 * indicator covers the page until it ends, and a failure replaces the page with a message that
 * offers another attempt.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CONNECTION_ERROR_MESSAGE } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { isSecurePage } from '@/core/records';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { KovActivityIndicator } from '@/ui-kit/basics/KovActivityIndicator';
import { KovWebView } from '@/ui-kit/web/KovWebView';
import { Message } from './Message';

/** Shows a web page inside the application. Without a title, the header shows the page's domain. */
export default function WebViewScreen({ route: { params } }: ScreenProps<{ uri?: string; title?: string }>) {
  const { uri = '', title } = params ?? {};
  const isShown = isSecurePage(uri);
  // Split at slashes, question marks and hashes, an address gives its scheme, an empty piece and
  // then the domain, at index 2.
  const heading = (typeof title === 'string' && title) || (isShown ? uri.split(/[/?#]/)[2] : 'Página');
  return (
    <ScreenContainer header={heading} scrollable={false} withoutHorizontalPadding withoutVerticalPadding>
      {isShown ? (
        <Page key={uri} uri={uri} label={heading} />
      ) : (
        <Message iconName="ui-warning" title="Não foi possível abrir este endereço" />
      )}
    </ScreenContainer>
  );
}

function Page({ uri, label }: { uri: string; label: string }) {
  // Belongs to one address: the `key` set by the screen starts it afresh for another. Returning
  // from 'failed' to 'coming' mounts a new web view, which loads again.
  const [state, setState] = useState<'coming' | 'there' | 'failed'>('coming');
  if (state === 'failed') {
    const action = { label: 'Tentar de novo', onPress: () => setState('coming') };
    return <Message iconName="ui-warning" title="Não foi possível carregar" text={CONNECTION_ERROR_MESSAGE} action={action} />;
  }
  // A load end that follows an error must not hide the message, so only 'coming' becomes 'there'.
  return (
    <>
      <KovWebView
        source={{ uri }}
        accessibilityLabel={label}
        onError={() => setState('failed')}
        onLoadEnd={() => setState((now) => (now === 'coming' ? 'there' : now))}
      />
      {state === 'coming' && (
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          <KovActivityIndicator />
        </View>
      )}
    </>
  );
}

/**
 * Without `pointerEvents` the layer would catch touches meant for the page beneath it.
 */
const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' } });

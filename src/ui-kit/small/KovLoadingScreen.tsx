/*
 * Shows a large, centred activity indicator, with a navigation header above it unless the caller
 * or a screen reader's use rules it out.
 */
import { KovActivityIndicator } from '../basics/KovActivityIndicator';
import { KovContainer } from '../basics/KovContainer';
import { KovView } from '../basics/KovView';
import { KovNavigationHeader } from '../header/KovNavigationHeader';

export interface KovLoadingScreenProps {
  backCallback?(): void;
  navigation?: any;
  hideHeader?: boolean;
  /** Set it while a screen reader is on, which then only reads the loading text. */
  isAccessibilityEnabled?: boolean;
}

/**
 * `back` is built in any case, but only reaches the header if there is a `backCallback`. Without
 * one, `leftButtons` is undefined.
 */
export function KovLoadingScreen({ backCallback, navigation, hideHeader, isAccessibilityEnabled }: KovLoadingScreenProps) {
  const back = { imageName: 'arrow-back', accessibilityLabel: 'Voltar', onPress: backCallback };
  return (
    <KovContainer safebarTemplate="SAFE_AREA_TEMPLATE_ONLY_NAVIGATION">
      {!hideHeader && !isAccessibilityEnabled && (
        <KovNavigationHeader navigation={navigation} leftButtons={backCallback && back} />
      )}
      <KovView style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
        <KovActivityIndicator size="large" />
      </KovView>
    </KovContainer>
  );
}

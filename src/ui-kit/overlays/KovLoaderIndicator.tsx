import { useEffect, useRef } from 'react';
import { ActivityIndicator, Image, StatusBar, View } from 'react-native';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { useAfter } from '@/core/state';
import { RipplingMark } from '@/design-system/components/feedback/RipplingMark';
import { closeOverlay, isOverlayOpen, openOverlay } from '@/design-system/overlay';
import { CONSTS } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { KovText } from '../basics/KovText';
import { KovColors } from '../theme/KovColors';

interface LoaderHostProps {
  /** A picture instead of the bank's logo. */
  customIcon?: { source?: any; widthPercentage?: number };
  loaderBackgroundColor?: string;
  onLoaderStart?(): void;
  onLoaderFinished?(): void;
}

const { FETCHING_DATA, FETCHING_DATA_COMPLETED, LOADING_OVERLAY_SHOW, LOADING_OVERLAY_HIDE } = LIRRA_CONSTANTS;

/** There are two loaders: a small one above the screen, and one that fills it while a journey loads its data. */
const LOADING = 'loading';
const FETCHING = 'fetching';

/** Draws the loader. `KovTheme` already contains one, and a second one only adds its own look and handlers. */
function LoaderHost(props: LoaderHostProps) {
  const latest = useRef(props);
  latest.current = props;

  useEffect(() => {
    const host = {};
    const start = (id: string, content: React.ReactNode) => {
      openOverlay({ id, content, position: 'full', backdrop: id === LOADING ? 'dim' : 'clear', keepsKeyboard: true });
      latest.current.onLoaderStart?.();
    };
    const end = (id: string) => {
      closeOverlay(id);
      latest.current.onLoaderFinished?.();
    };
    const subscriptions = [
      EventBus.subscribe(LOADING_OVERLAY_SHOW, host, (template) => start(LOADING, template || <Spinner />)),
      EventBus.subscribe(LOADING_OVERLAY_HIDE, host, () => end(LOADING)),
      EventBus.subscribe(FETCHING_DATA, host, () => start(FETCHING, <FetchingData {...latest.current} />)),
      EventBus.subscribe(FETCHING_DATA_COMPLETED, host, () => end(FETCHING)),
    ];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, []);

  return null;
}

const centred = { flex: 1, alignItems: 'center', justifyContent: 'center' } as const;

/** Whoever waits longer than this reads why. */
const LONG = 2000;

/**
 * Below the middle, so that what is drawn there doesn't move, and on the bank's colour, because the screen can be seen behind the small
 * loader. Screen readers have already heard it.
 */
function LongWait() {
  const isLong = useAfter(LONG);
  return (
    isLong && (
      <View aria-hidden style={{ position: 'absolute', top: '62%', left: 16, right: 16, alignItems: 'center' }}>
        <View style={[label, { backgroundColor: KovColors.VIZCurrentTheme.ColorSpecificBrandFocus }]}>
          <KovText style={{ color: KovColors.White, textAlign: 'center' }}>
            {inLanguage('Carregando, aguarde...', 'Loading, please wait...')}
          </KovText>
        </View>
      </View>
    )
  );
}

const label = { paddingVertical: 8, paddingHorizontal: 16, borderRadius: 14 };

const Spinner = () => (
  <View style={centred}>
    <ActivityIndicator size="large" color={KovColors.White} accessibilityLabel="Carregando, aguarde" />
    <LongWait />
  </View>
);

/** In wide windows, the picture is limited to the size that it has on a large phone. */
const WIDEST = 480;

function FetchingData({ customIcon, loaderBackgroundColor }: LoaderHostProps) {
  const side = (Math.min(CONSTS.WINDOW_WIDTH, WIDEST) * (customIcon?.widthPercentage || 30)) / 100;
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel="Carregando, aguarde..."
      style={[centred, { backgroundColor: loaderBackgroundColor ?? KovColors.VIZCurrentTheme.ColorSpecificBrandFocus }]}
    >
      <StatusBar barStyle="light-content" />
      {customIcon?.source ? (
        <Image source={customIcon.source} style={{ width: side, height: side }} />
      ) : (
        <RipplingMark size={side} />
      )}
      <LongWait />
    </View>
  );
}

const showLoaderFetchingData = () => EventBus.publish(FETCHING_DATA);

/** `hide` closes any loader, and does nothing if there is none. All functions work without `this`. */
export const KovLoaderIndicator = Object.defineProperty(
  Object.assign(LoaderHost, {
    showLoaderOverlay: (): void => EventBus.publish(LOADING_OVERLAY_SHOW),
    showLoaderFetchingData: (): void => showLoaderFetchingData(),
    show: (..._ignored: any[]): void => showLoaderFetchingData(),
    hide(..._ignored: any[]): void {
      EventBus.publish(LOADING_OVERLAY_HIDE);
      EventBus.publish(FETCHING_DATA_COMPLETED);
    },
  }),
  'isLoading',
  { get: () => isOverlayOpen(LOADING) || isOverlayOpen(FETCHING) },
) as typeof LoaderHost & {
  showLoaderOverlay(): void;
  showLoaderFetchingData(): void;
  show(...ignored: any[]): void;
  hide(...ignored: any[]): void;
  readonly isLoading: boolean;
};

/** Shows the loader again whenever somebody hides it, until the same owner releases it. */
export function preventKovLoaderFromStop(owner: object) {
  EventBus.subscribe(FETCHING_DATA_COMPLETED, owner, showLoaderFetchingData);
}

export function releaseKovLoader(owner: object) {
  EventBus.unsubscribe(FETCHING_DATA_COMPLETED, owner);
}

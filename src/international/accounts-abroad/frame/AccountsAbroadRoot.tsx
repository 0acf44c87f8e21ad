import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BUNDLES, frontBundle, KovBundleNavigation } from '@/core/bundles';
import { useAskedOnce } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { speakEnglish } from '@/design-system/translations/language';
import { languageOf } from '../labels/own';
import { LoadedAbroad } from './AbroadScreen';
import { start } from './start';
import { abroad } from './store';

// The shared components use the customer's language too, but only here: all other areas, such as the profile, are in Portuguese.
speakEnglish(() => frontBundle()?.name === BUNDLES.EXTERIOR && languageOf(abroad.getState().idiomaSelecionado) !== 'pt');

/** Shows the screens once language and account have loaded, and removes them at logout. */
export function AccountsAbroadRoot({ children }: { children: ReactNode }) {
  const isStarted = abroad((state) => state.isStarted);
  const lang = abroad((state) => state.idiomaSelecionado);
  const { error, refetch } = useAskedOnce(start, { enabled: !isStarted });
  if (isStarted) {
    return (
      // Screen readers would pronounce English like the Portuguese of the page.
      <View {...{ lang }} style={{ flex: 1 }}>
        {children}
      </View>
    );
  }
  return (
    <ScreenContainer header={<NavbarHeader showCloseButtonOnly onClose={() => KovBundleNavigation.closeBundle()} />}>
      <LoadedAbroad query={{ data: undefined, error, refetch }}>{() => null}</LoadedAbroad>
    </ScreenContainer>
  );
}

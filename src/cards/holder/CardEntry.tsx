import { useEffect } from 'react';
import { View } from 'react-native';
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { Loader } from '@/design-system/components/feedback/Loader';
import { useBack } from '@/journeys/flow/useBack';
import { KovColors } from '@/ui-kit/theme/KovColors';
import { cardEntryRouting, type EntryParams } from './cardEntryRouting';

/**
 * The entrance to the card centre for links, which may be opened before login. It is only visible until the next screen is known.
 */
export default function CardEntry({ navigation, route }: ScreenProps<EntryParams>) {
  useBack(() => KovBundleNavigation.closeBundle());
  // biome-ignore lint/correctness/useExhaustiveDependencies: forwards each visit once
  useEffect(() => void cardEntryRouting(navigation, route.params), []);
  return (
    <View style={waiting}>
      <Loader type="branding" />
    </View>
  );
}

const waiting = { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: KovColors.KovYellow } as const;

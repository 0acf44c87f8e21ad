import { useEffect } from 'react';
import { View } from 'react-native';
import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { Loader } from '@/design-system/components/feedback/Loader';
import { useBack } from '@/journeys/flow/useBack';
import { KovColors } from '@/ui-kit/theme/KovColors';
import { cardEntryRouting, type EntryParams } from './cardEntryRouting';

/** The door of the card centre for who may not be logged in. It shows only until it is known where they go. */
export default function CardEntry({ navigation, route }: { navigation: Navigation; route: { params?: EntryParams } }) {
  useBack(navigation, () => KovBundleNavigation.closeBundle());
  // biome-ignore lint/correctness/useExhaustiveDependencies: a visit is routed once
  useEffect(() => void cardEntryRouting(navigation, route.params), []);
  return (
    <View style={waiting}>
      <Loader type="branding" />
    </View>
  );
}

const waiting = { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: KovColors.KovYellow } as const;

import { KovView } from '@/ui-kit/basics/KovView';
import { KovColors } from '@/ui-kit/theme/KovColors';

/** Marks something new. Whoever draws it says so in the label of what it marks. */
export const DotBadge = () => (
  <KovView style={{ paddingTop: 8, paddingRight: 8 }}>
    <KovView style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: KovColors.Red }} />
  </KovView>
);

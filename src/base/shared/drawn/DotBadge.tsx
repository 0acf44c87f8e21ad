import { KovView } from '@/ui-kit/basics/KovView';
import { KovColors } from '@/ui-kit/theme/KovColors';

/** Marks something new. Screen readers can't see it, so the label of the marked element has to mention it. */
export const DotBadge = () => (
  <KovView style={{ paddingTop: 8, paddingRight: 8 }}>
    <KovView style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: KovColors.Red }} />
  </KovView>
);

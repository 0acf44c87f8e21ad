import { useEffect, useRef, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { useTokens } from '@/design-system/theme';
import { DropdownBanner } from '@/ui-kit/overlays/DropdownBanner';
import { findNotices, type Notice } from './notices';

/** One at a time. Who refuses one gets the next; who accepts one has gone on to something else. */
export default function HomeNotice({ navigation }: { navigation: Navigation }) {
  const [[notice, ...later], setNotices] = useState<Notice[]>([]);
  const banner = useRef<any>(null);
  useEffect(() => {
    findNotices().then(setNotices, () => {}); // nobody misses a notice
  }, []);
  useEffect(() => {
    if (notice) banner.current?.alertWithType('custom', notice.title, notice.text, notice.accept, notice.refuse);
  }, [notice]);
  // In the usual colour it would pass for a part of the home's own head.
  const containerStyle = { backgroundColor: useTokens().ColorButtonPrimaryDefault };
  const accept = () => notice?.onAccept(navigation);
  return (
    <DropdownBanner
      ref={banner}
      containerStyle={containerStyle}
      onPress={accept}
      onAccept={accept}
      onRefuse={() => setNotices(later)}
    />
  );
}

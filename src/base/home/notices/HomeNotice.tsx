import { useEffect, useRef, useState } from 'react';
import type { Navigation } from '@/core/navigation';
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
  const accept = () => notice?.onAccept(navigation);
  return <DropdownBanner ref={banner} onPress={accept} onAccept={accept} onRefuse={() => setNotices(later)} />;
}

import { useEffect, useRef, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { DropdownBanner } from '@/ui-kit/overlays/DropdownBanner';
import { findNotice, type Notice } from './notices';

export default function HomeNotice({ navigation }: { navigation: Navigation }) {
  const [notice, setNotice] = useState<Notice>();
  const banner = useRef<any>(null);
  useEffect(() => {
    findNotice().then(setNotice, () => {}); // nobody misses a notice
  }, []);
  useEffect(() => {
    if (notice) banner.current?.alertWithType('custom', notice.title, notice.text, notice.accept, notice.refuse);
  }, [notice]);
  const accept = () => notice?.onAccept(navigation);
  return <DropdownBanner ref={banner} onPress={accept} onAccept={accept} />;
}

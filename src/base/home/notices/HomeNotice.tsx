import { useContext, useEffect, useRef, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { SightContext, useAskedOnce } from '@/core/query';
import { useTokens } from '@/design-system/theme';
import { DropdownBanner } from '@/ui-kit/overlays/DropdownBanner';
import { findNotices, noteShown } from './notices';

/** Shows one notice at a time. Refusing it shows the next one. Accepting it leads to another screen, so no more follow. */
export default function HomeNotice({ navigation }: { navigation: Navigation }) {
  // If this fails there are simply no notices.
  const { data: notices = [] } = useAskedOnce(findNotices);
  const [refused, setRefused] = useState(0);
  const notice = notices.at(refused);
  const banner = useRef<any>(null);
  const isInSight = useContext(SightContext);
  useEffect(() => {
    if (!notice) return;
    banner.current?.alertWithType('custom', notice.title, notice.text, notice.accept, notice.refuse);
    if (isInSight()) noteShown(notice); // another screen may cover the home
  }, [notice, isInSight]);
  // In the usual colour it would look like part of the home's header.
  const containerStyle = { backgroundColor: useTokens().ColorButtonPrimaryDefault };
  const accept = () => notice?.onAccept(navigation);
  function refuse() {
    notice?.onRefuse?.();
    setRefused(refused + 1);
  }
  return <DropdownBanner ref={banner} containerStyle={containerStyle} onPress={accept} onAccept={accept} onRefuse={refuse} />;
}

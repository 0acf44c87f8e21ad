import { useContext, useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { SightContext, useAskedOnce } from '@/core/query';
import { useAlert } from '@/design-system/accessibility';
import { plainText } from '@/ui-kit/basics/markup';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';
import { findNotices, noteShown } from './notices';

/** Shows one notice at a time. Refusing it shows the next one. Accepting it leads to another screen, so no more follow. */
export default function HomeNotice({ navigation }: { navigation: Navigation }) {
  // If this fails there are simply no notices.
  const { data: notices = [] } = useAskedOnce(findNotices);
  const [answered, setAnswered] = useState(0);
  const notice = notices.at(answered);
  const isInSight = useContext(SightContext);
  useEffect(() => {
    if (notice && isInSight()) noteShown(notice); // another screen may cover the home
  }, [notice, isInSight]);
  const alert = useAlert(notice && plainText(`${notice.title} ${notice.text}`));
  if (!notice) return null;

  function accept() {
    setAnswered(notices.length);
    notice?.onAccept(navigation);
  }
  function refuse() {
    setAnswered(answered + 1);
    notice?.onRefuse?.();
  }
  return (
    <KovInfoCard
      {...alert}
      key={notice.id}
      icon={notice.iconName}
      title={notice.title}
      description={notice.text}
      buttonLabel={notice.accept}
      buttonAction={accept}
      closeLabel={notice.refuse}
      onCloseAction={refuse}
    />
  );
}

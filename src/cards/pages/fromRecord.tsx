import { type ComponentType, useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { type PageProps, recordOf } from './records';

/** A screen that is drawn from a record. Opened without one, as by a link, it leaves. */
export const fromRecord = <R extends object>(Page: ComponentType<R & { navigation: Navigation }>) =>
  function RecordPage({ navigation, route }: PageProps) {
    const [record] = useState(() => recordOf<R>(route));
    useEffect(() => {
      if (!record) navigation.goBack();
    }, [record, navigation]);
    return record ? <Page {...record} navigation={navigation} /> : null;
  };

import { type ComponentType, useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { type PageProps, recordOf } from './records';

/** A screen whose content is a record from `records.ts`. It closes if it is opened without one, for example by a link. */
export const fromRecord = <R extends object>(Page: ComponentType<R & { navigation: Navigation }>) =>
  function RecordPage({ navigation, route }: PageProps) {
    const [record] = useState(() => recordOf<R>(route));
    useEffect(() => {
      if (!record) navigation.goBack();
    }, [record, navigation]);
    return record ? <Page {...record} navigation={navigation} /> : null;
  };

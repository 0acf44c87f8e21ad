/*
 * Loads the content of the shopping page and shows it as a storefront, with default sections if
 * loading fails.
 */
import { useMemo } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { findShopHome } from '../offers/operations';
import { Storefront } from '../storefront';
import { sectionsOf } from './sections';

/**
 * One shared object, so that after a failure useMemo sees the same home at each render and doesn't
 * build the sections again.
 */
const NOTHING = {};

/** All offers of the bank's partners, in rows. */
export default function ShoppingHome({ navigation }: ScreenProps) {
  const { data, error } = useAnswer(findShopHome);
  const home = data ?? (error ? NOTHING : undefined);
  const sections = useMemo(() => home && sectionsOf(home), [home]);
  return <Storefront header={{ title: 'Shopping Kov' }} sections={sections} navigation={navigation} />;
}

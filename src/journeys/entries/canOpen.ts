import { DynamicRoutes, hasScreen } from '@/core/bundles';
import { journeyOpener } from '@/core/ports';
import { kindOf, type NavigationRecord, NavigationTypes } from '@/core/records';

/** Whether the phone has the screen or bundle that the record opens. */
export function canOpen(record: NavigationRecord): boolean {
  const kind = kindOf(record);
  const { target, targetBundle } = record;
  if (kind === NavigationTypes.SCREEN) {
    return target ? hasScreen(target, targetBundle || undefined) : DynamicRoutes.isBundleBusiness(targetBundle ?? '');
  }
  return kind === NavigationTypes.OSTREL ? journeyOpener() !== undefined : kind in NavigationTypes;
}

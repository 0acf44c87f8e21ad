import { DynamicRoutes, hasScreen } from '@/core/bundles';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { targetOpener } from '@/core/ports';

const kindOf = ({ type }: NavigationRecord) => Number(type) || Number(NavigationTypes[type as keyof typeof NavigationTypes]);

/** Whether what a record leads to is on this phone. */
export function canOpen(record: NavigationRecord): boolean {
  const kind = kindOf(record);
  const { target, targetBundle } = record;
  if (kind === NavigationTypes.SCREEN) {
    return target ? hasScreen(target, targetBundle || undefined) : DynamicRoutes.isBundleBusiness(targetBundle ?? '');
  }
  const isOpenedByCore = [NavigationTypes.RENDER, NavigationTypes.BROWSER, NavigationTypes.OPERATION].some((own) => own === kind);
  return isOpenedByCore || targetOpener(kind) !== undefined;
}

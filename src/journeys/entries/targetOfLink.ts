import { isAction, type NavigationRecord, NavigationTypes } from '@/core/navigation';

/** Reads the link of a campaign or banner. Editors write a navigation record as JSON, a native action or an address. */
export function targetOfLink(link = ''): NavigationRecord | undefined {
  if (isAction(link)) return { type: NavigationTypes.RENDER, target: link };
  if (link.startsWith('https://')) return { type: NavigationTypes.BROWSER, target: link };
  let record: any;
  try {
    record = JSON.parse(link);
  } catch {}
  const { type, target, url, opr, params, ...others } = record ?? {};
  if (type && target) return record;
  if (url) return { type: NavigationTypes.BROWSER, target: url, loginRequired: false };
  if (opr) return { type: NavigationTypes.OPERATION, target: opr, loginRequired: false, params: params ?? others };
  return undefined;
}

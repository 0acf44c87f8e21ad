import { isAction, type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { readRecord } from '@/core/publisher';

/**
 * Reads the link of a campaign or banner. Editors write a navigation record, a native action or an address. Some servers send the
 * record as JSON text, others as it is.
 */
export function targetOfLink(link: unknown): NavigationRecord | undefined {
  const text = typeof link === 'string' ? link.trim() : '';
  if (isAction(text)) return { type: NavigationTypes.RENDER, target: text };
  if (text.startsWith('https://')) return { type: NavigationTypes.BROWSER, target: text };
  const record = readRecord<any>(link) ?? {};
  const { type, target, url, opr, params, ...others } = record;
  if (type && target) return record;
  if (url) return { type: NavigationTypes.BROWSER, target: url, loginRequired: false };
  if (opr) return { type: NavigationTypes.OPERATION, target: opr, loginRequired: false, params: params ?? others };
  return undefined;
}

/*
 * Reports a tap to analytics, opens what the entry points to, and counts the use once that has
 * succeeded.
 */
import { AnalyticsCentral } from '@/core/analytics';
import { whenIdle } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { leaveApp } from '../services/leaveApp';
import type { MenuItem } from './MenuItem';
import { recordOf } from './recordOf';
import { executionCount } from './usage';

/** Where the customer found the entry, for analytics. */
export type Place = 'Menu' | 'Menu Search';

/** Opens an entry, and counts its use. */
export async function executeTouchAction(item: MenuItem, navigation: Navigation, from: Place = 'Menu') {
  const description = String(item.descricao);
  const events = AnalyticsCentral.getInstance();
  // Sent before the opening is awaited, so a tap is reported even if nothing opens.
  events.sendFabricEvent(from, { Ação: description });
  if (from === 'Menu Search') events.sendPiwikNavigation(`Pesquisa/${description}`);

  const { acao = '' } = item;
  // Only `https:` is tested here: an action such as `mailto:` still goes to `open`.
  const opened = await (acao.startsWith('https:') ? leaveApp(acao, navigation) : open(recordOf(item), navigation));
  if (opened) whenIdle(() => void executionCount(item));
}

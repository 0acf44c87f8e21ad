import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { registerClient } from '@/engagement/session/client-port';

// It has no screens: the engagement engine runs its code when a customer's session begins.
registerClient(() => import('@/engagement/session/line'));
defineBundle({ name: BUNDLES.MQTT, scenes: {} });

import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { loadClient } from '@/engagement/session/client';
import { registerClient } from '@/engagement/session/client-port';

// It has no screens: the engagement engine runs its code when a customer's session begins.
registerClient(loadClient);
defineBundle({ name: BUNDLES.MQTT, scenes: {} });

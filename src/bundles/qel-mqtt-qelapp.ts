import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { loadClient } from '@/engagement/session/client';
import { registerClient } from '@/engagement/session/client-port';

// This bundle has no screens. The engagement engine uses its code when a customer's session starts.
registerClient(loadClient);
export default defineBundle({ name: BUNDLES.MQTT, scenes: {} });

import { json, persisted } from '@/core/storage';

const JOURNEY_INFO_KEY = 'qel-embarque-perfil-qelapp-journey-info';

/** Who has left the journey unfinished on this phone. Only they are greeted as coming back. */
export const journeyInfo = persisted(JOURNEY_INFO_KEY, json<{ cpf?: string }>({}), 'device');

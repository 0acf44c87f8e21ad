import { json, persisted } from '@/core/storage';

const JOURNEY_INFO_KEY = 'qel-embarque-perfil-qelapp-journey-info';

/** The CPF of an applicant who left the journey unfinished on this phone. They are welcomed back when they return. */
export const journeyInfo = persisted(JOURNEY_INFO_KEY, json<{ cpf?: string }>({}), 'device');

/** The assistant's names for what it recognises. */
export const ENTITIES = { DATE: 'date', VALUE: 'value', CUSTOM: 'custom', DESTINATION: 'destination' };

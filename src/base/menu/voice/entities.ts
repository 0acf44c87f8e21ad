/** The assistant's own words for what it recognises in a sentence. */
export const ENTITIES = { DATE: 'date', VALUE: 'value', CUSTOM: 'custom', DESTINATION: 'destination' };

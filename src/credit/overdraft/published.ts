/**
 * Publishes a slider step of 50 under the title that `findStep` requests.
 */
export const published = { 'cheque-especial-parametros': [{ resumo: '{"stepMultiple":50}' }] };

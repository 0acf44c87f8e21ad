/**
 * The ids are JSON text, filed under the news title.
 */
export const published = { 'qel-pj-quickaccess': [{ textoNoticia: '["pix", "companyPayments", "transfer", "statement"]' }] };

// The steps for getting a quote, also used for sales in other areas.
export { type FigureSection, Figures } from './kit/Figures';
export { LinkLine } from './kit/LinkLine';
export { getClientTaxNumber } from './kit/operations';
export { sendAdjustEvent } from './kit/tags';
export { default as ContactListScreen } from './quote/contacts/ContactListScreen';
export { default as ContactsStep } from './quote/contacts/ContactsStep';
export type { Contact, ContactKind } from './quote/contacts/contacts';
export { hire } from './quote/hiring/hire';
export { defaultOffer, OfferCards } from './quote/offers/OfferCards';
export { useSimulation } from './quote/offers/useSimulation';
export { QuoteScreen } from './quote/QuoteScreen';
export { default as QuestionsStep } from './quote/questions/QuestionsStep';
export type { QuoteDraft, QuoteProduct, QuoteStep } from './quote/quote';
export { defineQuote, type Quote, useQuote } from './quote/quote';

/** Of every sample customer's first card. It stands apart because the phone's messages name it, and they carry no bank. */
export const FIRST_CARD_ENDING = '4821';

const ABBREVIATIONS =
  'OK CPF CNPJ RG CNH CEP UF DDD PDF SMS QR PIN ID PF PJ MEI TED DOC DDA IOF CET CDC CDB LCI LCA CDI IRPF IRRF INSS FGTS ' +
  'IPVA IPTU DARF GPS GRU PGBL VGBL SAC FAQ SCR LGPD CVV NFC IBAN SWIFT BIC EUA USD EUR BRL R US';
const NAMES = 'Pix Kov Kovara KovCode Velmar Brasil Bacen WhatsApp Google Apple Samsung Visa Mastercard Excel';
const PHRASES = [
  'QR Code',
  'Open Finance',
  'Banco Central',
  'Apple Pay',
  'Google Pay',
  'Samsung Pay',
  'Pix Copia e Cola',
  'Kov Code',
  'de IR',
  'do IR',
];

let forms: Map<string, string> | undefined;

function formOf(word: string) {
  forms ??= new Map(`${ABBREVIATIONS} ${NAMES}`.split(' ').map((form) => [form.toUpperCase(), form]));
  return forms.get(word) ?? word.toLowerCase();
}

/**
 * Converts labels in capitals for display: "LER QR CODE" becomes "Ler QR Code". Abbreviations and names are kept, and so are
 * labels that contain a lower case letter.
 */
export function sentenceCase(label: string): string {
  if (label !== label.toUpperCase()) return label;
  const words = label.replace(/[A-ZÀ-Ý]+/g, formOf);
  const named = PHRASES.reduce((text, phrase) => text.replace(new RegExp(`\\b${phrase}\\b`, 'i'), phrase), words);
  return named.replace(/(^[^\wà-ÿ]*|[.!?] )[a-zà-ÿ]/g, (start) => start.toUpperCase());
}

/** Accepts elements too, and returns them unchanged. */
export const inSentenceCase = <T>(label: T) => (typeof label === 'string' ? sentenceCase(label) : label);

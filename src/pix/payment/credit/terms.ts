/** Tells the credit system where the contract comes from. */
export const PIX_ORIGIN = 'PIX';

/** Servers break terms into lines; an empty one begins a paragraph. */
export const termsText = (lines: { textoLinhaTextoTermo?: string }[] = []) =>
  lines.map(({ textoLinhaTextoTermo: line }) => (line ? `${line} ` : '\n\n')).join('');

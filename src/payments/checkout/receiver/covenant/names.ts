/**
 * Texts for the payment kinds, and a rule that tells the type of a Pix key from its characters
 * alone.
 */
export const PAYMENT_TYPE_TITLE = {
  CARTAO: 'Cartão de crédito',
  DEBITO: 'Débito em conta',
  PARCELADO: 'Parcelado',
  PIX: 'Pix',
  BOLETO: 'Boleto bancário',
  PONTOS: 'Pontos Pontara',
  PISP: 'Pagamento Open Finance',
};
export type KindName = keyof typeof PAYMENT_TYPE_TITLE;

export const PAYMENT_TYPE_SUBTITLE: Partial<Record<KindName, string>> = {
  CARTAO: 'Receba em 31 dias após o pagamento com débito de 4,99% do valor',
  DEBITO: 'Receba na hora, sem tarifas',
  PIX: 'Receba de qualquer pessoa, em qualquer dia da semana. Sem tarifas',
};

export function keyKind(key: string): string {
  // Tested before the length, because an e-mail with 11 letters and digits would otherwise pass
  // for a CPF.
  if (key.includes('@')) return 'E-mail';
  if (key.includes('+')) return 'Celular';
  return { 11: 'CPF', 14: 'CNPJ' }[key.replace(/[^a-z\d]/gi, '').length] ?? 'Chave aleatória';
}

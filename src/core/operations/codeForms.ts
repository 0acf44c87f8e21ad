/*
 * Sorts a text into a kind by trying patterns from the specific to the general, and returns it
 * unchanged with that kind. The order matters: a "kovcode:pix:" text may also contain the
 * unanchored PIX mark.
 */
import { QrLinkCodeTypes as Kind, QRCodeType } from './QrLinkCodeTypes';

/**
 * The slash after the host keeps out hosts that merely begin like the bank's. An empty path
 * matches all its pages, so that entry must follow the other bank links.
 */
const bankLink = (path: string) => new RegExp(`^https://([\\w-]+\\.)*kovara\\.com\\.br/${path}`, 'i');

/** Patterns that tell the kinds of codes apart. The first match wins. */
const forms: [Kind, RegExp][] = [
  [Kind.KOVCODE_V3, /^kovcode:v3:/i],
  [Kind.KOVCODE_TRANSACAO_PIX, /^kovcode:pix:/i],
  [Kind.KOVCODE_TRANSACAO, /^kovcode:transacao:/i],
  [Kind.KOVCODE_NOVO_FORMATO_K1_K2, /^kovcode:k1:.+:k2:/i],
  [Kind.KOVCODE_K1_K2, /^k1:.+:k2:/i],
  [Kind.PIX, /br\.gov\.bcb\.pix/i],
  [Kind.LINK_AUTORIZACAO_DEBITO_AUTOMATICO, bankLink('debito-automatico')],
  [Kind.LINK_SAQUE_MOVEL, bankLink('saque')],
  [Kind.LINK_ASSINATURA_ELETRONICA, bankLink('assinatura')],
  [Kind.LINK_BOLETOS, bankLink('boletos')],
  [Kind.LINK_KOV_VARNE, bankLink('varne')],
  [Kind.PAGAR_RECEBER, bankLink('pagar-receber')],
  [Kind.LINK_KOV, bankLink('kov')],
  [Kind.OUTROS_LINKS_KOV, bankLink('')],
  [Kind.LINK_TERNIO, /^https:\/\/([\w-]+\.)*ternio\.com\.br\//i],
];

export function recogniseCode(text: string): QRCodeType {
  const [kind] = forms.find(([, form]) => form.test(text)) ?? [Kind.UNKOWN];
  return new QRCodeType(kind, text);
}

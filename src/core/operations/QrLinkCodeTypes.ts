/**
 * Numbers the kinds of codes and pairs such a number with the text that was recognised. The known
 * kinds run from 1 to 15, and UNKOWN stands apart at 99.
 */
export enum QrLinkCodeTypes {
  KOVCODE_K1_K2 = 1,
  KOVCODE_NOVO_FORMATO_K1_K2 = 2,
  KOVCODE_TRANSACAO = 3,
  LINK_AUTORIZACAO_DEBITO_AUTOMATICO = 4,
  LINK_KOV = 5,
  PAGAR_RECEBER = 6,
  LINK_KOV_VARNE = 7,
  LINK_TERNIO = 8,
  LINK_SAQUE_MOVEL = 9,
  LINK_ASSINATURA_ELETRONICA = 10,
  OUTROS_LINKS_KOV = 11,
  PIX = 12,
  KOVCODE_TRANSACAO_PIX = 13,
  LINK_BOLETOS = 14,
  KOVCODE_V3 = 15,
  UNKOWN = 99,
}

export class QRCodeType {
  constructor(
    public type: QrLinkCodeTypes,
    public value: string,
  ) {}
}

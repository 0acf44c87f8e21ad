/** The bank identifies each one by its position in this list, starting at 1. */
export const TERMS = [
  'Cláusulas gerais da conta',
  'Contrato de abertura de conta',
  'Contrato de adesão a produtos e serviços',
  'Termo de adesão ao pacote de serviços',
  'Termo de assinatura eletrônica',
];

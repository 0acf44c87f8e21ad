/** The bank knows each by its place here, counted from 1. */
export const TERMS = [
  'Cláusulas gerais da conta',
  'Contrato de abertura de conta',
  'Contrato de adesão a produtos e serviços',
  'Termo de adesão ao pacote de serviços',
  'Termo de assinatura eletrônica',
];

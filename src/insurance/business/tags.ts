/**
 * Names the tags of the business insurance buttons; the sale attaches those for covers, payment
 * and contacts.
 */
export const TagNames = {
  kovSegEmpresarialBTMPlano1: 'sepla1',
  kovSegEmpresarialBTMPlano2: 'sepla2',
  kovSegEmpresarialBTMPlano3: 'sepla3',
  kovSegEmpresarialBTMAjusteAvancar: 'seaju1',
  kovSegEmpresarialBTMPagamentoAvancar: 'sepag1',
  kovSegEmpresarialBTMTelefoneFixo: 'setel1',
  kovSegEmpresarialBTMTelefoneCelular: 'setel2',
  kovSegEmpresarialBTMContatoAvancar: 'secon1',
};

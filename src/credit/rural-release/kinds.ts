// For the operations: codes that the app compares, and accounts, whose check digit may be 0. See `core/request/kinds.ts`.

const account = {
  codigoAgenciaCredito: String,
  digitoVerificadorAgenciaCredito: String,
  numeroContaCredito: String,
  digitoVerificadorContaCredito: String,
  numeroIdentificadorBeneficiarioCredito: String,
} as const;
const destination = { ...account, codigoFormaMovimentacao: Number } as const;
const subcontract = { parcelasLiberacao: [{ destinacoesCredito: [destination] }] } as const;
const recipientType = { formasMovimentacaoPermitidas: [{ codigoFormaMovimentacaoPermitido: Number }] } as const;
const enterprise = { tiposDestinatariosPermitidos: [recipientType], subcontratosOperacao: [subcontract] } as const;

const ocorrenciasRetornoUsuario = [{ codigoTipoOcorrencia: Number }] as const;

export const inEditable = { operacaoPassivelEdicao: { empreendimentosFinanciados: [enterprise] } } as const;
export const inStep = {
  codigoEtapaExibicaoIndicada: Number,
  numeroPendenciaAssinatura: Number,
  ocorrenciasRetornoUsuario,
} as const;
export const inRequest = {
  solicitacaoLiberacao: { detalhamento: { empreendimentosFinanciados: [{ subcontratosOperacao: [subcontract] }] } },
  ocorrenciasRetornoUsuario,
} as const;
const expense = {
  codigoPrefixoAgenciaDebito: String,
  digitoVerificadorAgenciaDebito: String,
  numeroContaDebito: String,
  digitoVerificadorContaDebito: String,
} as const;
export const inExpenses = { despesasSolicitacaoLiberacao: [{ despesas: [expense] }] } as const;
export const inInsurance = { seguroPrestamista: { acoesPermitidas: [{ codigoTipoAcao: Number }] } } as const;
export const inBeneficiary = { numeroIdentificadorBeneficiarioCredito: String } as const;

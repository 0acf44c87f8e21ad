/** One thing that the bank says of a bill. An amount may begin with "R$ "; a text in braces defines a field to fill in. */
export interface Parameter {
  chave: string;
  valor?: string;
}

const common = {
  DATA_PAGAMENTO: 'dataPagamento',
  VALOR: 'valor',
  VARIACAO_POUPANCA_1: 'variacaoPoupanca1',
  /** 0 asks the bank to validate, 1 to pay. */
  INDICADOR_CONFIRMACAO: 'indicadorConfirmacao',
} as const;

export const CONVENIO_PARAMS = { ...common, BARRA1: 'barra1', BARRA2: 'barra2', BARRA3: 'barra3', BARRA4: 'barra4' } as const;
export const TITULO_PARAMS = { ...common, VR_DESCONTO_ABATIMENTO: 'vrDescontoAbatimento' } as const;

export const getValueByKey = (parameters: Parameter[], key: string) => parameters.find(({ chave }) => chave === key)?.valor;

export const recordOf = (parameters: Parameter[]): Record<string, string | undefined> =>
  Object.fromEntries(parameters.map(({ chave, valor }) => [chave, valor]));

export const withoutCurrency = (value: string) => value.replace('R$ ', '');

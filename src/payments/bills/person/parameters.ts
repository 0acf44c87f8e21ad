/** A piece of information about a bill. Amounts may start with "R$ ". A text in braces defines an additional field. */
export interface Parameter {
  chave: string;
  valor?: string;
}

const common = {
  DATA_PAGAMENTO: 'dataPagamento',
  VALOR: 'valor',
  VARIACAO_POUPANCA_1: 'variacaoPoupanca1',
  /** 0 only validates, 1 pays. */
  INDICADOR_CONFIRMACAO: 'indicadorConfirmacao',
} as const;

export const CONVENIO_PARAMS = { ...common, BARRA1: 'barra1', BARRA2: 'barra2', BARRA3: 'barra3', BARRA4: 'barra4' } as const;
export const TITULO_PARAMS = { ...common, VR_DESCONTO_ABATIMENTO: 'vrDescontoAbatimento' } as const;

export const isDefinition = (value = '') => value.startsWith('{');

/** Undefined if the customer has to fill in the value. */
export function getValueByKey(parameters: Parameter[], key: string): string | undefined {
  const value = parameters.find(({ chave }) => chave === key)?.valor;
  return isDefinition(value) ? undefined : value;
}

export const recordOf = (parameters: Parameter[]): Record<string, string | undefined> =>
  Object.fromEntries(parameters.map(({ chave, valor }) => [chave, valor]));

export const withoutCurrency = (value: string) => value.replace('R$ ', '');

/** Values of the `PaymentMethod` code. */
export const PURPOSES = { NEW: 'N', USED: 'U', SERVICE: 'S' } as const;

const DOCUMENTS: Record<string, string[]> = {
  [PURPOSES.NEW]: ['A nota fiscal ou o pedido de compra, com os dados da loja.'],
  [PURPOSES.USED]: ['O contrato de compra e venda assinado e o documento do bem.'],
  [PURPOSES.SERVICE]: ['O orçamento ou contrato, com os dados de quem presta o serviço.'],
};

/** The documents that the bank needs for a purchase. */
export const descriptionsFor = (purpose: string) => DOCUMENTS[purpose] ?? ['O documento que prova a compra.'];

/** Maps names to codes and codes to names. */
function bothWays<const Name extends string, const Code extends number>(table: Record<Name, Code>) {
  const names = Object.entries(table).map(([name, code]) => [code, name]);
  return { ...table, ...Object.fromEntries(names) } as Record<Name, Code> & Record<Code, Name>;
}

export const AgroCodes = {
  /** Whether it is a proposal or a loan. */
  CodigoTipoObjetoCredito: bothWays({ PROPOSTA: 1, OPERACAO: 2 }),
  /** The central bank's decision about a crop. */
  CodigoAceiteCultivoBacen: bothWays({ EM_PROPOSTA: 0, ENVIADO: 1, ACEITO: 2, RECUSADO: 3, ALTERADO: 4, EXCLUIDO: 5 }),
};

/** Values of `codigoEstadoProposta`. */
export const ProposalState = {
  FILLING_IN: 1,
  AWAITING_DOCUMENTS: 2,
  IN_ANALYSIS: 3,
  DOCUMENT_RETURNED: 4,
  APPROVED: 5,
  CONTRACT_READY: 6,
  CONTRACTED: 7,
  REFUSED: 8,
  ENDED: 9,
} as const;

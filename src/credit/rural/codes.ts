/** The values of a table by their names, and the names by their values. */
function bothWays<const Name extends string, const Code extends number>(table: Record<Name, Code>) {
  const names = Object.entries(table).map(([name, code]) => [code, name]);
  return { ...table, ...Object.fromEntries(names) } as Record<Name, Code> & Record<Code, Name>;
}

export const AgroCodes = {
  /** What credit has been asked for by. */
  CodigoTipoObjetoCredito: bothWays({ PROPOSTA: 1, OPERACAO: 2 }),
  /** What the central bank makes of a crop. */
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
} as const;

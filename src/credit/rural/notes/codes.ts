/** Values of `codigoTipoCedula`. */
export const NoteType = { INSTALMENTS: 1, SINGLE_PAYMENT: 2, DISCOUNT: 3 } as const;

/**
 * The ids are strings because the choice components work with string ids. The draft holds the
 * number, so screens convert with Number(id) when storing and with String(...) when showing the
 * selection.
 */
export const noteTypes = [
  { id: String(NoteType.INSTALMENTS), label: 'Capitalizada, em parcelas' },
  { id: String(NoteType.SINGLE_PAYMENT), label: 'Capitalizada, em pagamento único' },
  { id: String(NoteType.DISCOUNT), label: 'Com desconto dos juros' },
];

/** Values of `codigoTipoTaxa`. */
export const rateTypes = [
  { id: '1', label: 'Prefixada' },
  { id: '2', label: 'Pós-fixada' },
];

/**
 * A payment periodicity, not to be confused with NoteType.SINGLE_PAYMENT, which is 2. For notes of
 * type 2, termsOf sends this 4.
 */
export const SINGLE_PAYMENT = 4;

/** Values of `codigoPeriodicidadePagamento`. */
export const Periodicidade = [
  { value: '1', label: 'Mensal' },
  { value: '2', label: 'Semestral' },
  { value: '3', label: 'Anual' },
  { value: String(SINGLE_PAYMENT), label: 'Pagamento único' },
];

/** Values of `textoEstadoCedula`. */
export const NoteState = { ISSUED: 'EMITIDA', RELEASED: 'LIBERADA', SETTLED: 'LIQUIDADA', CANCELLED: 'CANCELADA' } as const;

import type { Beneficiary, Draft } from './draft';
import type { BankAbroad } from './operations';

/** The unit's own codes: 1 stays in the bank, 2 in the country. */
type TypeCode = 1 | 2 | 3;

export interface TransferKind {
  /** Its row in the choice of the start step. */
  id: '0' | '1' | '2' | '3';
  code: TypeCode;
  type: 'INTERNA' | 'DOMESTICA' | 'INTERNACIONAL';
  /** The key of its label. */
  label: 'kovaraNoBrasil' | 'kovaraUSA' | 'outrosBancosUSA' | 'demaisBancosExterior';
  /** What is known of the beneficiary before the customer has said anything. */
  beneficiary: Beneficiary;
}

// biome-ignore format: a table
export const KINDS: TransferKind[] = [
  { id: '0', code: 3, type: 'INTERNACIONAL', label: 'kovaraNoBrasil', beneficiary: { textoIdentificadorBanco: 'QZXWBRAAXXX' } },
  { id: '1', code: 1, type: 'INTERNA', label: 'kovaraUSA', beneficiary: { textoAgenciaBeneficiario: '9001', textoIdentificadorBanco: 'MII' } },
  { id: '2', code: 2, type: 'DOMESTICA', label: 'outrosBancosUSA', beneficiary: {} },
  { id: '3', code: 3, type: 'INTERNACIONAL', label: 'demaisBancosExterior', beneficiary: {} },
];
export const [TO_BRAZIL, INTERNAL, DOMESTIC, INTERNATIONAL] = KINDS;

export const kindOf = ({ idLinhaSelecionada }: Pick<Draft, 'idLinhaSelecionada'>): TransferKind =>
  KINDS.find(({ id }) => id === idLinhaSelecionada) ?? TO_BRAZIL;

/** A transfer to the bank in Brazil travels as any other abroad. Only the beneficiary's bank sets it apart. */
const isInBrazil = ({ textoIdentificadorBanco = '' }: Beneficiary = {}) => textoIdentificadorBanco.includes('QZXWBR');

/** The kind of a transfer that was made before. Its code comes as a number or as text; an unknown one has no kind. */
export function kindOfTransfer(transfer: { codigoTipoTransferencia?: number | string; beneficiario?: Beneficiary }) {
  const code = Number(transfer.codigoTipoTransferencia);
  if (code !== 3) return KINDS.find((kind) => kind.code === code);
  return isInBrazil(transfer.beneficiario) ? TO_BRAZIL : INTERNATIONAL;
}

/** Only banks in the USA have an ABA code. */
export const isBankOf = (kind: TransferKind, { codigoSwiftBanco, codigoCamaraCompensacaoBanco: aba }: BankAbroad): boolean =>
  kind === DOMESTIC ? Boolean(aba) : !aba && !isInBrazil({ textoIdentificadorBanco: codigoSwiftBanco });

/** What a transfer to the bank in Brazil may be for. The bank there gets the label as it stands here, whatever is shown. */
export const PURPOSES = [
  { id: '67500', label: 'Disponibilidade no Exterior', shown: 'disponibilidadeNoExterior' },
  { id: '37004', label: 'Manutenção de Residentes', shown: 'manutencaoDeResidentes' },
  { id: '99999', label: 'Outros', shown: 'outros' },
] as const;

/** The bank's units in the USA. */
export const UNITS = [
  { id: 'MII', label: 'Kov Miami', branch: '9001' },
  { id: 'NYK', label: 'Kov New York', branch: '9002' },
];

/** What choosing a kind makes of the transfer. The former kind's beneficiary could have no account at the new one's banks. */
export const choosing = ({ id, code, type, beneficiary }: TransferKind) => ({
  idLinhaSelecionada: id,
  codigoTipoTransferencia: code,
  tipoTransferencia: type,
  referenciaTransferenciaBrasil: id === TO_BRAZIL.id ? PURPOSES[0].label : undefined,
  beneficiario: beneficiary,
});

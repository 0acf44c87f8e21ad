import type { Beneficiary, Draft } from './draft';
import type { BankAbroad } from './operations';

/** The codes used by the branches: 1 within the bank, 2 within the country, 3 abroad. */
type TypeCode = 1 | 2 | 3;

export interface TransferKind {
  /** Its position in the list on the first step. */
  id: '0' | '1' | '2' | '3';
  code: TypeCode;
  type: 'INTERNA' | 'DOMESTICA' | 'INTERNACIONAL';
  /** The key of its text. */
  label: 'kovaraNoBrasil' | 'kovaraUSA' | 'outrosBancosUSA' | 'demaisBancosExterior';
  /** What is known about the beneficiary from the start. */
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

/** Transfers to the bank in Brazil have the same type code as others abroad, so they are recognised by the beneficiary's bank. */
const isInBrazil = ({ textoIdentificadorBanco = '' }: Beneficiary = {}) => textoIdentificadorBanco.includes('QZXWBR');

/** The type of an earlier transfer. Its code can be a number or a text. Undefined for unknown codes. */
export function kindOfTransfer(transfer: { codigoTipoTransferencia?: number | string; beneficiario?: Beneficiary }) {
  const code = Number(transfer.codigoTipoTransferencia);
  if (code !== 3) return KINDS.find((kind) => kind.code === code);
  return isInBrazil(transfer.beneficiario) ? TO_BRAZIL : INTERNATIONAL;
}

/** The fifth and sixth letters of a SWIFT code are the country. */
const isInUSA = (swift: string) => swift.slice(4, 6) === 'US';

/** For beneficiaries that the bank lists without their type. Only banks in the USA have an ABA code, which consists of digits. */
export function kindOfBeneficiary(beneficiary: Beneficiary): TransferKind {
  const { textoIdentificadorBanco: bank = '' } = beneficiary;
  if (isInBrazil(beneficiary)) return TO_BRAZIL;
  if (UNITS.some(({ id }) => id === bank)) return INTERNAL;
  return isInUSA(bank) || /^\d+$/.test(bank) ? DOMESTIC : INTERNATIONAL;
}

/** A bank without a SWIFT code may be anywhere. */
export function isBankOf(kind: TransferKind, { codigoSwiftBanco: swift }: BankAbroad): boolean {
  if (!swift) return true;
  return kind === DOMESTIC ? isInUSA(swift) : !isInUSA(swift) && !isInBrazil({ textoIdentificadorBanco: swift });
}

/**
 * The possible purposes of a transfer to the bank in Brazil. `label` is sent to the bank, `shown` is the key of the displayed
 * text.
 */
export const PURPOSES = [
  { id: '67500', label: 'Disponibilidade no Exterior', shown: 'disponibilidadeNoExterior' },
  { id: '37004', label: 'Manutenção de Residentes', shown: 'manutencaoDeResidentes' },
  { id: '99999', label: 'Outros', shown: 'outros' },
] as const;

/** The bank's branches in the USA. Their code identifies them, only Miami's number is also sent. */
export const UNITS = [
  { id: 'MII', label: 'Kov Miami', branch: '9001' },
  { id: 'NYK', label: 'Kov New York' },
];

/** Sets the type of transfer and resets the beneficiary, whose account may not be possible for the new type. */
export const choosing = ({ id, code, type, beneficiary }: TransferKind) => ({
  idLinhaSelecionada: id,
  codigoTipoTransferencia: code,
  tipoTransferencia: type,
  referenciaTransferenciaBrasil: id === TO_BRAZIL.id ? PURPOSES[0].label : undefined,
  beneficiario: beneficiary,
});

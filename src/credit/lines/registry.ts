import { CreditType, CreditLineCodes as Line, VehicleLineCodes } from './codes';
import { type CreditLine, typeOf } from './line';

export type Family =
  | 'new loan'
  | 'payroll'
  | 'renewal'
  | 'tax refund'
  | 'thirteenth'
  | 'fgts'
  | 'structured'
  | 'modality'
  | 'accessibility'
  | 'portability'
  | 'vehicle'
  /** Contracted outside the journey for personal loans, and not renewed by one of those. */
  | 'financing';

/** What the app knows about a line in addition to the bank's data. The steps of the journey use this. */
interface LineTraits {
  family: Family;
  /** The newer back end doesn't support this line, even for customers in its pilot. */
  isClassicOnly?: boolean;
  /** It is repaid in full when the advanced money arrives, so there is no date to choose. */
  isPaidAtOnce?: boolean;
  /** Insurance can be taken out with this loan. */
  isInsurable?: boolean;
  /** For customers without an account. */
  isForNonHolders?: boolean;
}

const NEW_LOAN: LineTraits = { family: 'new loan', isInsurable: true };
const RENEWAL: LineTraits = { family: 'renewal', isInsurable: true };
const MODALITY: LineTraits = { family: 'modality', isClassicOnly: true };
const ACCESSIBILITY: LineTraits = { family: 'accessibility', isClassicOnly: true };

const FINANCING: LineTraits = { family: 'financing', isClassicOnly: true };

const registry: Record<number, LineTraits | undefined> = {
  ...Object.fromEntries(Object.values(VehicleLineCodes).map((code) => [code, { family: 'vehicle' } as const])),
  [Line.CREDITO_AUTOMATICO]: NEW_LOAN,
  [Line.CREDITO_AUTOMATICO_FUNCI]: NEW_LOAN,
  [Line.CREDITO_AUTOMATICO_NC]: { family: 'new loan', isClassicOnly: true, isForNonHolders: true },
  [Line.CREDITO_CONSIGNADO]: { family: 'payroll', isInsurable: true },
  [Line.CREDITO_CONSIGNADO_INSS_NAO_CORRENTISTA]: { family: 'payroll', isClassicOnly: true, isForNonHolders: true },
  [Line.CONSIG_PORTABILIDADE]: { family: 'portability', isClassicOnly: true },
  [Line.RENOVACAO]: RENEWAL,
  [Line.RENOVACAO_FUNCI]: RENEWAL,
  [Line.RENOVACAO_CONSIGNADO]: RENEWAL,
  [Line.RENOVE_NC]: { family: 'renewal', isClassicOnly: true, isForNonHolders: true },
  [Line.FINANCIAMENTO_IMOBILIARIO]: FINANCING,
  [Line.CUSTEIO_RURAL]: FINANCING,
  [Line.CEDULA_RURAL]: FINANCING,
  [Line.CAPITAL_DE_GIRO]: FINANCING,
  [Line.ANTECIPACAO_DE_ORDEM]: FINANCING,
  [Line.ANTECIPE_IRPF]: { family: 'tax refund', isClassicOnly: true, isPaidAtOnce: true },
  [Line.ANTECIPE_DECIMO]: { family: 'thirteenth', isPaidAtOnce: true },
  [Line.ANTECIPE]: { family: 'fgts' },
  [Line.ANTECIPE_POUPADOR]: { family: 'fgts' },
  [Line.ANTECIPE_NC]: { family: 'fgts', isForNonHolders: true },
  [Line.ESTRUTURADO]: { family: 'structured', isClassicOnly: true },
  [Line.CREDITO_ENERGIA_RENOVAVEL]: MODALITY,
  [Line.CREDITO_MOBILIDADE]: MODALITY,
  [Line.CREDITO_SOLENTA]: MODALITY,
  [Line.CREDITO_REFORMA]: MODALITY,
  [Line.ACESSIBILIDADE]: ACCESSIBILITY,
  [Line.ACESSIBILIDADE_2]: ACCESSIBILITY,
};

/** The bank may add lines that this version doesn't know. These are treated according to their credit type. */
export function traitsOf(line: Partial<CreditLine> = {}): LineTraits {
  const known = registry[line.codigoLinhaCredito ?? 0];
  if (known) return known;
  if (typeOf(line) === CreditType.RENOVACAO) return RENEWAL;
  return line.numeroConvenio ? { family: 'payroll', isInsurable: true } : NEW_LOAN;
}

export const isOfFamily = (line: Partial<CreditLine> | undefined, ...families: Family[]) =>
  families.includes(traitsOf(line).family);

export const isVehicleCreditLine = (codigoLinhaCredito?: number) => isOfFamily({ codigoLinhaCredito }, 'vehicle');

export const isRenewable = (line?: Partial<CreditLine>) => line?.codigoLinhaCredito === Line.CREDITO_ENERGIA_RENOVAVEL;

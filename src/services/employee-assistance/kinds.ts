/** The bank's codes for the types of advance. */
export enum ASERequestType {
  Dental = 1,
  Ophthalmological = 2,
  PWD = 3,
  Trousseau = 4,
}

/** The professional association of the person who issued the first document. */
export enum ASEMedicalRegistrationType {
  None = 0,
  RegionalCouncilMedicine = 1,
  RegionalCouncilDental = 2,
}

export enum ASEDocumentType {
  Budget = 1,
  Prescription = 2,
  Receipt = 3,
}

interface Kind {
  name: string;
  icon: string;
  description: string;
  council: ASEMedicalRegistrationType;
  firstDocument: ASEDocumentType;
  /** The number of days within which receipts for a treatment can be sent. 0 if there is no treatment. */
  days: number;
  successTitle(limitDate: string): string;
  /** The request for a receipt, and an explanation of which ones are accepted. Empty if none are needed. */
  receiptLabels(limitDate: string, isFirst: boolean): [asking: string, accepted: string];
}

const NOT_FIRST = 'Se você tiver outro comprovante, pode anexar aqui.';
const withoutTreatment = {
  council: ASEMedicalRegistrationType.None,
  firstDocument: ASEDocumentType.Budget,
  days: 0,
  successTitle: () => '',
  receiptLabels: (): [string, string] => ['', ''],
};

const kinds: Record<ASERequestType, Kind> = {
  [ASERequestType.Dental]: {
    name: 'Tratamento odontológico',
    icon: 'cf-health',
    description: 'Consultas, próteses e aparelhos',
    council: ASEMedicalRegistrationType.RegionalCouncilDental,
    firstDocument: ASEDocumentType.Budget,
    days: 180,
    successTitle: (limitDate) => `Você deverá enviar todos os comprovantes de pagamento até ${limitDate}.`,
    receiptLabels: (limitDate, isFirst) => [
      isFirst ? 'Envie os comprovantes, se já tiver feito algum pagamento.' : NOT_FIRST,
      `Até a data ${limitDate}, você poderá enviar os comprovantes: cupom fiscal, nota fiscal ou recibo.`,
    ],
  },
  [ASERequestType.Ophthalmological]: {
    name: 'Óculos e lentes',
    icon: 'ui-no-glasses',
    description: 'Com a receita do oftalmologista',
    council: ASEMedicalRegistrationType.RegionalCouncilMedicine,
    firstDocument: ASEDocumentType.Prescription,
    days: 60,
    successTitle: () => 'Sua solicitação foi enviada e será analisada. Agora é só aguardar!',
    receiptLabels: (_, isFirst) => [
      isFirst ? 'Agora, os comprovantes de pagamento.' : NOT_FIRST,
      'Envie os comprovantes dos pagamentos realizados: nota fiscal ou cupom fiscal.',
    ],
  },
  [ASERequestType.PWD]: {
    ...withoutTreatment,
    name: 'Pessoa com deficiência',
    icon: 'ui-user',
    description: 'Equipamentos e adaptações',
  },
  [ASERequestType.Trousseau]: { ...withoutTreatment, name: 'Enxoval', icon: 'ui-baby', description: 'Para quem espera um bebê' },
};

/** Unknown types have no special rules. */
export const kindOf = (type?: ASERequestType): Kind =>
  (type && kinds[type]) ?? { ...withoutTreatment, name: 'Assistência financeira', icon: 'banking-spendings', description: '' };

export const asksForReceipts = (type?: ASERequestType) => kindOf(type).receiptLabels('', true)[0] !== '';

/** What an employee may ask money for, in the codes of the bank's servers. */
export enum ASERequestType {
  Dental = 1,
  Ophthalmological = 2,
  PWD = 3,
  Trousseau = 4,
}

/** With which council the professional of the first document is registered. */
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
  /** For how long a treatment's receipts may follow. Without it there is no treatment. */
  days: number;
  successTitle(limitDate: string): string;
  /** Asks for a receipt, and tells which ones will do. Empty: none are wanted. */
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

/** A type that this version doesn't know has no rules of its own. */
export const kindOf = (type?: ASERequestType): Kind =>
  (type && kinds[type]) ?? { ...withoutTreatment, name: 'Assistência financeira', icon: 'banking-spendings', description: '' };

export const asksForReceipts = (type?: ASERequestType) => kindOf(type).receiptLabels('', true)[0] !== '';

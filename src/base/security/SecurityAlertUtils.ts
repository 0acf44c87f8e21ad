import { capitalizeFirst } from '@/core/text';
import { type DeviceEvent, insertEvent } from './operations';
import type { CardAnswer, CardOption } from './questions/card-chain';
import { SecurityFlowTexts } from './texts';

const { SIMBOL, ERROR_MESSAGE, TEXT } = SecurityFlowTexts;

/** The transaction that the bank asks about. */
interface AlertedTransaction {
  account: string;
  agency: string;
  date: string;
  finalCard: string;
  local: string;
  modality: string;
  time: string;
  type: string;
  value: string;
}

/** What a push message about a doubtful transaction brings. */
export interface SecurityPush {
  analysiscode: string;
  transactionCode: number;
  deviceCode: string;
  eventCode: number;
  prefix: string;
  pushCode: number;
  alertTransaction: AlertedTransaction;
}

export const SecurityAlertUtils = {
  upperFirstLetter: <T extends string | null | undefined>(text: T) => (text ? capitalizeFirst(text) : text),

  /** A single word comes back in capitals: it is a code. */
  upperFirstLetterWords<T extends string | null | undefined>(text: T) {
    if (!text) return text;
    return text.includes(' ')
      ? text
          .split(' ')
          .map((word) => capitalizeFirst(word))
          .join(' ')
          .trim()
      : text.toUpperCase();
  },

  /** A question's text may carry an addition: 1 gives the text, 2 what is added. */
  getInfoItemQuestion(text: string | null | undefined, part: number): string | null | undefined {
    if (part !== 1 && part !== 2) return text;
    if (typeof text !== 'string') return part === 1 ? text : TEXT.EMPTY;
    return text.split(SIMBOL.COMPLEMENT_SERARATOR)[part - 1];
  },

  /** Customers never read what the bank's systems tell each other. */
  messageError: (message: string): string =>
    /IIB|EXCEPTION|PROVEDOR/i.test(message) ? ERROR_MESSAGE.ERROR_SERVICE_EXCEPTION : message,

  resolveItemListCardQuestion: (option: CardOption, typed?: string): CardAnswer => ({
    codeParticularityReasonOccurrence: option.codeParticularityReasonOccurrence,
    codeSourceVerificationParticularity: option.codeSourceVerificationParticularity,
    nameParticularityReasonOccurrence: option.nameParticularityReasonOccurrence,
    natureNumberParticularity: option.natureNumberParticularity,
    numberCheckOrderType: option.numberCheckOrderType,
    numberNextOrderGroup: option.numberNextOrderGroup,
    quantityByteParticularityMotive: option.quantityByteParticularityMotive,
    textDescriptionParticularityReason: option.textDescriptionParticularityReason,
    textDescriptionTransactionOrder: option.textDescriptionTransactionOrder,
    textResultParticularityOccurrence: typed || option.textResultParticularityOccurrence || TEXT.TEXT_RESULT,
  }),

  initialPushData: (): SecurityPush => ({
    analysiscode: '0',
    transactionCode: 0,
    deviceCode: '',
    eventCode: 0,
    prefix: 'NONE',
    pushCode: 0,
    alertTransaction: {
      account: '',
      agency: '',
      date: '',
      finalCard: '',
      local: '',
      modality: '',
      time: '',
      type: '',
      value: '',
    },
  }),

  /** Tells the bank what happened on this device. False when it didn't take it. */
  insertEventDevice: ({ codeAnalysis, deviceCode, deviceType, eventCode, observationText, treatmentCode }: DeviceEvent) =>
    insertEvent({ codeAnalysis, deviceCode, deviceType, eventCode, observationText, treatmentCode }).then(
      () => true,
      () => false,
    ),
  insertEventDeviceLogError: (event: Omit<DeviceEvent, 'observationText'>, observationText: string) =>
    SecurityAlertUtils.insertEventDevice({ ...event, observationText }),
};

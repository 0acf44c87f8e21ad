/*
 * Helpers for alerts about suspicious transactions: they tidy texts for display, build the answer
 * to a card question, provide an empty push message and report events to the bank. They keep no
 * state of their own. Reporting never rejects, so callers have to look at the returned boolean.
 */
import { capitalizeFirst } from '@/core/text';
import { type DeviceEvent, insertEvent } from './operations';
import type { CardAnswer, CardOption } from './questions/card-chain';
import { SecurityFlowTexts } from './texts';

const { SIMBOL, ERROR_MESSAGE, TEXT } = SecurityFlowTexts;

/** The suspicious transaction. */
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

/** Content of a push message about a suspicious transaction. */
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

  /** A single word is a code, so it is returned in capitals. */
  upperFirstLetterWords<T extends string | null | undefined>(text: T) {
    // Null, undefined and an empty text are returned unchanged.
    if (!text) return text;
    // Any space selects the first branch: 'pix' becomes 'PIX', but 'pix ' is treated as several
    // words and only loses its space at the end.
    return text.includes(' ')
      ? text
          .split(' ')
          .map((word) => capitalizeFirst(word))
          .join(' ')
          .trim()
      : text.toUpperCase();
  },

  /** A question's text can contain a second part. 1 returns the question, 2 the second part. */
  getInfoItemQuestion(text: string | null | undefined, part: number): string | null | undefined {
    if (part !== 1 && part !== 2) return text;
    // Without a text, part 1 returns the null or undefined it was given, and part 2 returns
    // TEXT.EMPTY.
    if (typeof text !== 'string') return part === 1 ? text : TEXT.EMPTY;
    // If the separator doesn't occur, part 1 is the whole text and part 2 is undefined. Anything
    // after a second separator is dropped.
    return text.split(SIMBOL.COMPLEMENT_SERARATOR)[part - 1];
  },

  /** Replaces technical messages by one for customers. */
  messageError: (message: string): string =>
    /IIB|EXCEPTION|PROVEDOR/i.test(message) ? ERROR_MESSAGE.ERROR_SERVICE_EXCEPTION : message,

  // Copies the fields by name, so nothing else from the option ends up in the answer. For the
  // result, the typed text comes first, then the option's own, then TEXT.TEXT_RESULT; an empty
  // text counts as missing.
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

  // A function and not a constant, so that each caller gets its own object, including the nested
  // transaction, and can change it without affecting others.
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

  /** Reports an event on this device to the bank. Returns false if the bank hasn't accepted it. */
  insertEventDevice: ({ codeAnalysis, deviceCode, deviceType, eventCode, observationText, treatmentCode }: DeviceEvent) =>
    insertEvent({ codeAnalysis, deviceCode, deviceType, eventCode, observationText, treatmentCode }).then(
      () => true,
      () => false,
    ),
  // The text is set after the spread, so it wins over an observationText that the event object may
  // still carry at runtime.
  insertEventDeviceLogError: (event: Omit<DeviceEvent, 'observationText'>, observationText: string) =>
    SecurityAlertUtils.insertEventDevice({ ...event, observationText }),
};

/** Texts and constants for all screens about suspicious transactions. */
export const SecurityFlowTexts = {
  TITLE: { OOOPS: 'Ops...', NEXT: 'CONTINUAR', WISH_NOT_LOCK: 'Quer continuar sem bloquear?' },
  DESCRIPTION: {
    WISH_NOT_LOCK_INFO: 'Enquanto analisamos, outras transações podem acontecer. Você pode bloquear a qualquer momento.',
  },
  TEXT: {
    EMPTY: '',
    NONE: '',
    SELECT_ONE_OPTION_PLEASE: 'Escolha uma das opções para continuar.',
    NO_MORE_QUESTIONS: 'Não há mais perguntas',
    FIELD_REQUIRED: 'Conte o que aconteceu para continuar.',
    TEXT_RESULT: 'Não informado',
  },
  ERROR_MESSAGE: {
    ERROR_GENERAL: 'Não foi possível concluir agora. Tente de novo em instantes.',
    ERROR_SERVICE_EXCEPTION: 'Não foi possível falar com o banco agora. Tente de novo em instantes.',
  },
  SIMBOL: { COMPLEMENT_SERARATOR: '|' },
  VALUE: { FRAUD: 'S', LAWFUL: 'N', SCREEN_DEFAULT: 0 },
  CODE: { ERROR: -1 },
  INDICATOR: { DEBIT: 'D' },
  SCREEN_NUMBER: { _TRANSACTION: 4 },
  NAVIGATE: {
    SCREEN_CONSULT_QUESTION_CARD: 'SecurityQuestionCard',
    SCREEN_CONSULT_QUESTION_CARD_OTHER: 'SecurityQuestionCardOther',
    SCREEN_CARD_ALERT: 'AlertCardResult',
    SCREEN_VALIDATION_TRANSACTION: 'TransactionValidationList',
  },
} as const;

/**
 * 9999 is where both questionnaires end in the tests, and a closing goes through there with code 0
 * but counts as failed with 5. These values have to match what the bank sends, so they can't be
 * renumbered freely. The const assertion keeps them as read-only literal types, which lets the
 * compiler notice an assignment or a misspelt key.
 */
export const NUMBER = { REQUIRED_TEXT: 3, END_QUESTION: 9999, SUCCESS: 0 } as const;

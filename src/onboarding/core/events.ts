/*
 * Reports onboarding events through the shared `AnalyticsCentral` instance. General events are
 * plain names, sent to Firebase with an `isPress` flag. Company events are objects that name their
 * counterpart in Firebase, in Adjust or in both, and a single function passes on whichever parts
 * are present.
 */
import { AnalyticsCentral } from '@/core/analytics';

export const OnboardingFirebaseConstants = {
  BTN_PROPOSTA_APROVADA: 'btn_proposta_aprovada',
  BTN_PROPOSAL_UNDER_REVIEW: 'btn_proposal_under_review',
  BTN_SIGN_AGREEMENT_LIST: 'btn_sign_agreement_list',
  BTN_OPEN_BANKING: 'btn_open_banking',
  BTN_YES_OPEN_BANKING: 'btn_yes_open_banking',
  BTN_TYPEPHONECD_ATTACH_PHONE: 'btn_typephonecd_attach_phone',
  BTN_TYPEPHONECD_EMAIL: 'btn_typephonecd_email',
  BTN_TYPEPHONECD_VSK_ID_SESSION: 'btn_typephonecd_vsk_id_session',
  BTN_TYPEPHONECD_REG_PHONE: 'btn_typephonecd_reg_phone',
  BTN_TYPEPHONECD_SEND_LINK: 'btn_typephonecd_send_link',
  CARTAO_PROMO: 'cartao_promo',
  SMS_RECEIVED: 'sms_received',
  BTN_SELFIE: 'btn_selfie',
};

/** Pass false for `isPress` if something was only shown. */
export const checkAndSendFireBaseEvent = (name: string, isPress = true) =>
  AnalyticsCentral.getInstance().sendFirebaseEvent(name, { isPress });

interface CompanyEvent {
  firebase?: string;
  /** The event's token in the service that tracks where installations come from. */
  adjust?: string;
}

/**
 * `satisfies` checks the entries against `CompanyEvent` but keeps the exact keys, so a mistyped
 * event name doesn't compile.
 */
export const ContaDigitalPJEventConstants = {
  PJ_BTN_REGISTRO_CNPJ_CPF: { firebase: 'pj_btn_registro_cnpj_cpf', adjust: 'pjreg1' },
  PJ_BTN_CADASTRO_TELEFONE: { firebase: 'pj_btn_cadastro_telefone', adjust: 'pjtel1' },
  PJ_BTN_COMPROVANTE_RESIDENCIA: { firebase: 'pj_btn_comprovante_residencia' },
} satisfies Record<string, CompanyEvent>;

export function sendContaDigitalPJEvents({ firebase, adjust }: CompanyEvent): void {
  // Each part is sent independently: `PJ_BTN_COMPROVANTE_RESIDENCIA` has no token, so it reaches
  // Firebase only.
  if (firebase) AnalyticsCentral.getInstance().sendFirebaseEvent(firebase);
  if (adjust) AnalyticsCentral.getInstance().sendAdjustEventWithToken(adjust);
}

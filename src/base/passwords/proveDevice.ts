import { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { inLogin } from '@/core/request';
import { KovCodeController, type LoginParameters } from '@/core/shell';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { startChallenge } from './operations';

/** Reasons for a challenge, as the bank numbers them. */
export const PasswordChallengeType = { ForgotPassword: '1', UnlockPassword: '2', CentralPassword: '3' } as const;
export type ChallengeReason = (typeof PasswordChallengeType)[keyof typeof PasswordChallengeType];

/** Has to be sent in the body of the operation that it was requested for. */
export interface DeviceProof {
  idDesafio?: string;
  /** Absent if the bank contacts the phone with a push message, which the shell answers. */
  respostaDesafio?: string;
}

const PasswordChallengeWarning = 'A confirmação desta operação pode demorar alguns segundos. Por favor, aguarde.';
const PasswordChallengePreRequisites =
  'Para utilizar esta funcionalidade é necessário possuir Kov Code ou recebimento de notificações habilitado(s) neste dispositivo.';

function PasswordChallengeError() {
  const whatsApp = FeatureFlag.getFeatureValue('WHATSAPP_CENTRAL_RELACIONAMENTO');
  const wayOut = `\n\nSe o problema persistir, envie uma mensagem para a Central de Relacionamento Kov no WhatsApp ${whatsApp}.`;
  return `Aconteceu um problema técnico. Não se preocupe, é temporário. Tente novamente mais tarde.${whatsApp ? wayOut : ''}`;
}

/**
 * Proves that an operation comes from the customer's own phone, either with a key on the phone or through a push message. `phone` is what
 * the shell knows about this phone and the account whose secret changes.
 */
export async function proveDevice(codigoMotivo: ChallengeReason, phone: Promise<Partial<LoginParameters>>): Promise<DeviceProof> {
  KovReinforcementAnimation.show(PasswordChallengeWarning);
  const { deviceId = '', notificationId = '' } = await inLogin(phone);
  // Only a refusal means that there is no key, because the shell needn't return anything when it has prepared it.
  const hasKey = await inLogin(
    KovCodeController.initialize().then(
      (isReady) => isReady !== false,
      () => false,
    ),
  );
  if (!hasKey && !notificationId) throw new KovError(PasswordChallengePreRequisites);
  try {
    const challenge = await startChallenge({ codigoMotivo, idDispositivo: deviceId, idRegistroNotificacao: notificationId });
    const { idDesafio, textoDesafio } = challenge;
    if (!hasKey) return { idDesafio };
    const signed = KovCodeController.signTokenWithKey(textoDesafio);
    // A key that can't be used is like none, so the push message has to do.
    return { idDesafio, respostaDesafio: notificationId ? await signed.catch(() => undefined) : await signed };
  } catch (error) {
    const wasRefused = error instanceof KovError && error.nothingDone;
    throw wasRefused ? error : new KovError(PasswordChallengeError());
  }
}

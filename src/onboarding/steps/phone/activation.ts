import type { Phone } from './operations';

const VISIBLE_DIGITS = 4;

export function activationTexts(isByWhatsapp: boolean, { ddd, phoneNumber }: Phone) {
  const channel = isByWhatsapp ? 'WhatsApp' : 'SMS';
  const masked = phoneNumber.slice(-VISIBLE_DIGITS).padStart(phoneNumber.length, '*');
  return {
    screenTitle: `Toque no link que enviamos por ${channel}.`,
    screenDescription: `Enviamos um link de ativação para o número (${ddd}) ${masked}. Não repasse o ${channel} recebido e nunca digite o link em uma página da internet.`,
    screenTimeoutDescription: `Verifique ${isByWhatsapp ? 'seu WhatsApp' : 'sua caixa de SMS'}`,
  };
}

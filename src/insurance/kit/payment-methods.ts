import { talkToInsurer } from './talkToInsurer';
/** The insurer's codes for payment methods. */
export const PaymentMethodCode = { DEBITO: 1, CREDITO: 2, POUPANCA: 14 } as const;

const labels = new Map<number, string>([
  [PaymentMethodCode.DEBITO, 'Agência e conta para débito'],
  [PaymentMethodCode.CREDITO, 'Cartão de crédito'],
  [PaymentMethodCode.POUPANCA, 'Agência e conta poupança'],
]);

export const paymentMethodLabel = (code: number) => labels.get(code) ?? '';

/** For a policy without other ways to pay. The insurer doesn't say why, so this doesn't claim that everything has been paid. */
export const NO_WAY_TO_PAY = {
  iconName: 'ui-information',
  title: 'Não há nada para alterar agora',
  text: 'Em geral, é porque todas as parcelas já foram pagas. Se ainda faltar alguma, fale com a seguradora.',
  action: talkToInsurer,
};

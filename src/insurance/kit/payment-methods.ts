/** The insurer's codes for payment methods. */
export const PaymentMethodCode = { DEBITO: 1, CREDITO: 2, POUPANCA: 14 } as const;

const labels = new Map<number, string>([
  [PaymentMethodCode.DEBITO, 'Agência e conta para débito'],
  [PaymentMethodCode.CREDITO, 'Cartão de crédito'],
  [PaymentMethodCode.POUPANCA, 'Agência e conta poupança'],
]);

export const paymentMethodLabel = (code: number) => labels.get(code) ?? '';

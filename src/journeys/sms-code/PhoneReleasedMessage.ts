/** Shown to customers who are opening an account, once the phone is authorised. */
export const PhoneReleasedMessage = {
  title: 'Pronto, seu telefone já está liberado!',
  text: 'Seu dispositivo está pronto para prosseguirmos.',
  buttonTitle: 'AVANÇAR',
  /** The button opens the next step. */
  nextScreen: true,
  firebaseButton: 'onb_btn_sms_recebido',
} as const;

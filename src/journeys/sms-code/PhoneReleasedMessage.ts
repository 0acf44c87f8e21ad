/** Tells a customer who opens an account that the phone is released. */
export const PhoneReleasedMessage = {
  title: 'Pronto, seu telefone já está liberado!',
  text: 'Seu dispositivo está pronto para prosseguirmos.',
  buttonTitle: 'AVANÇAR',
  /** The button goes on to the next step. */
  nextScreen: true,
  firebaseButton: 'onb_btn_sms_recebido',
} as const;

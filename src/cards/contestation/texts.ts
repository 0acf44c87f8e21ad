/*
 * Holds the customer's texts for contesting a purchase under keys with a common prefix, and
 * exports the function that looks them up. The texts on blocking differ by whether the customer
 * still has the card.
 */
import { defineTexts } from '../texts/defineTexts';

/**
 * `{final}` is a placeholder for a value of that name, so renaming it means changing the callers
 * too. Several texts announce a check on the next screen and depend on that order of screens.
 */
export const translate = defineTexts({
  'receipt.contestation.title': 'Contestar compra',
  'receipt.contestation.elsewhere':
    'Boletos, Pix e Kov Pay pagos com o cartão não aparecem aqui: peça a devolução a quem recebeu. Se não foi você que pagou, bloqueie o cartão e fale com o atendimento.',
  'receipt.contestation.options.message':
    'Como o cartão não está com você, ele deve ficar bloqueado. Você confere isso na próxima tela.',
  'receipt.contestation.options.messageHaveCard':
    'Os dados do seu cartão podem ter sido copiados, por isso ele deve ficar bloqueado. Você confere isso na próxima tela.',
  'receipt.contestation.block': 'O cartão usado nesta compra deve ficar bloqueado. Você confere isso na próxima tela.',
  'receipt.contestation.analysis':
    'Vamos analisar a compra. A resposta aparece em “Contestações”, e o que for cobrado ou devolvido, na fatura.',
  'receipt.contestation.cvv.header': 'Contestar compra',
  'receipt.contestation.cvv.title': 'Código de segurança',
  'receipt.contestation.cvv.description': 'Para confirmar que o cartão final {final} está com você, digite o código dele.',
  'receipt.contestation.cvv.label': 'Código de segurança (CVV)',
  'receipt.contestation.cvv.button': 'Continuar',
});

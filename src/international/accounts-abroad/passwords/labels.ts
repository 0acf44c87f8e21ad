/*
 * Holds the texts for replacing or changing a password, each as a pair with Portuguese first and
 * English second. `satisfies` checks the pairs against `Labels` but keeps the exact keys.
 */
import type { Labels } from '../labels/own';

/**
 * Some texts repeat numbers that the code checks: 16 for the card, 8 for the password and 4 for
 * the code. They have to change together. `ResetSenha` adds a full stop to
 * `informeQuatroUltimosDigitosSms` and the two digits to `codigoComecaCom`, so neither ends with
 * punctuation. The tests find fields and buttons by the Portuguese texts.
 */
export const passwordLabels = {
  esqueciMinhaSenha: ['Esqueci minha senha', 'Forgot my password'],
  cartaoDebito: ['Número do cartão de débito', 'Debit card number'],
  cartaoDebitoTexto: [
    'Seu cartão mostra que é você. Depois, confirmamos por SMS.',
    'Your card shows that it is you. Then we confirm it by text message.',
  ],
  informeCartao: ['Digite os 16 números do cartão', 'Enter the 16 digits of the card'],
  validarCartao: ['Validar cartão', 'Check card'],
  enviarCodigo: ['Enviar código', 'Send code'],
  informeQuatroUltimosDigitosSms: [
    'Informe os quatro últimos dígitos do código que você recebeu por SMS',
    'Enter the last four digits of the code you received by text message',
  ],
  codigoComecaCom: ['O código começa com', 'The code begins with'],
  quatroDigitos: ['Quatro últimos dígitos', 'Last four digits'],
  enviarOutroCodigo: ['Enviar outro código', 'Send another code'],
  naoReconhecido: [
    'Não foi possível confirmar. Confira e tente de novo.',
    'This could not be confirmed. Check it and try again.',
  ],
  criarSenha: ['Crie sua nova senha', 'Create your new password'],
  trocarSenha: ['Trocar senha', 'Change password'],
  senhaAtual: ['Senha atual', 'Current password'],
  novaSenha: ['Nova senha, de 8 dígitos', 'New password, 8 digits'],
  repitaSenha: ['Repita a nova senha', 'Repeat the new password'],
  senhaOitoDigitos: ['A senha tem 8 dígitos', 'The password has 8 digits'],
  senhaIgualAtual: ['Escolha uma senha diferente da atual', 'Choose another password than the current one'],
  senhasDiferentes: ['As senhas são diferentes', 'The passwords differ'],
  senhaTrocada: ['Sua senha foi trocada.', 'Your password has been changed.'],
} satisfies Labels;

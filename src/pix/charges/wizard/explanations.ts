/*
 * Holds the help texts for charges, each shown through `tell`. They describe rules that are
 * enforced elsewhere, so a change to those rules must be repeated here.
 */
import { tell } from '@/journeys/asking/ask';
import { defineMark } from '@/journeys/task/mark';

export const explainQrCode = () =>
  tell({
    icon: 'qr-code-solid',
    lead: 'O QUE É UM QR CODE?',
    title: 'Uma forma prática e segura para você cobrar!',
    text: 'É só preencher as informações que deseja, gerar o QR code e mostrar para quem vai te pagar. O pagador só precisa ler esse código com a câmera do celular e pagar com o aplicativo de qualquer instituição financeira participante do Pix. Fácil, né?',
    yes: 'OK, ENTENDI',
  });

/**
 * Used only by `explainQrCodeOnce`. Calling `explainQrCode` directly bypasses this mark.
 */
const explained = defineMark('PIX_CHARGES', 'KEY_PIX_TUTORIAL_RECEIVE', 'BOTTOMSHEET_EXIBIDED');

/** Explained with the customer's first charge. */
export const explainQrCodeOnce = () => explained.once(explainQrCode);

export const explainChange = () =>
  tell({
    title: 'Como funciona o Pix Troco',
    text: 'Quem compra paga por Pix a compra e mais o troco. Você recebe tudo na conta e entrega o troco em dinheiro. Entregue só depois de ver o pagamento na cobrança.',
  });

/**
 * The equal amounts match `cashBody`, which sends `value` both as the requested and as the
 * withdrawn amount.
 */
export const explainWithdrawal = () =>
  tell({
    title: 'Como funciona o Pix Saque',
    text: 'Quem quer sacar faz um Pix para você, e você entrega o mesmo valor em dinheiro. Entregue só depois de ver o pagamento na cobrança.',
  });

/**
 * The extra time corresponds to `terminationDate`, without which `termsOf` sends neither interest
 * nor fine.
 */
export const explainDueDate = () =>
  tell({
    title: 'Vencimento e expiração',
    text: 'Até o vencimento o pagador paga o valor combinado. Se você permitir, ele ainda pode pagar depois, com juros e multa, até a expiração. A partir daí o QR Code deixa de funcionar.',
  });

/**
 * `benefitsProblem` checks the order of the discounts, though equal ones may follow each other.
 */
export const explainBenefits = () =>
  tell({
    title: 'Desconto e abatimento',
    text: 'O desconto vale para quem paga até a data que você escolher. Você pode dar até três, do maior para o menor. O abatimento sai do valor em qualquer dia.',
  });

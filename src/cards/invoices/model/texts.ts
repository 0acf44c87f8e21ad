/*
 * Holds the Portuguese texts of the invoice screens under dotted keys and exports the function
 * that looks them up. The payment form puts some of these keys together at run time, so searching
 * for a whole key doesn't find each use.
 */
import { defineTexts } from '../../texts/defineTexts';

/**
 * Renaming an accountDebit key also means changing the prefix and the sheet names in BillPayment.
 * For a payment below the minimum, it joins the prefix, "bottomSheet" and "Title" into the key of
 * the question. The text about interest and the fine after the due date has a second use in
 * LateNote, so its wording must suit both a question and a plain note.
 */
export const translate = defineTexts({
  currencyBRL: 'R$',
  titleAccessibilityLabel: 'Faturas de {title}',
  'timeline.in': 'em',
  'invoices.changesDescription': 'Esta fatura está aberta: os valores ainda podem mudar.',
  'invoices.nextMonths': 'Próximos meses',
  'invoices.notInvoices': 'Você ainda não tem faturas.',
  'invoices.invoiceDetails.bottomSheet.billetTitle': 'Esta fatura já tem um pagamento agendado',
  'invoices.invoiceDetails.bottomSheet.installmentTitle': 'Esta fatura não pode ser parcelada agora',
  'invoices.invoiceDetails.payment.accountDebit.bottomSheetTitle': 'Pagar menos que o mínimo?',
  'invoices.invoiceDetails.payment.accountDebit.bottomSheetDescription':
    'Abaixo do mínimo, a fatura fica em atraso: há juros e multa, e o cartão pode ser bloqueado.',
  'invoices.invoiceDetails.payment.accountDebit.aboveBottomSheetTitle': 'Pagar mais que a fatura?',
  'invoices.invoiceDetails.payment.accountDebit.aboveBottomSheetDescription':
    'O valor que você digitou é maior do que falta pagar desta fatura.',
  'invoices.invoiceDetails.payment.accountDebit.dateBottomSheetTitle': 'Pagar depois do vencimento?',
  'invoices.invoiceDetails.payment.accountDebit.dateBottomSheetDescription':
    'Os juros e a multa por atraso vêm na próxima fatura.',
  'invoices.invoiceDetails.payment.accountDebit.bottomSheetPrimaryButton': 'Continuar assim',
  'invoices.invoiceDetails.payment.accountDebit.bottomSheetSecondaryButton': 'Voltar e alterar',
  'charges.perYear': 'ao ano',
  'charges.perMonth': 'ao mês',
  'charges.info': 'Informações',
  'charges.descriptionInfo':
    'Você só paga encargos quando atrasa, parcela ou paga uma parte da fatura, e quando faz saques. Se nem o mínimo for pago até o vencimento, há também uma multa.',
  'charges.psInfo': '* CET: custo efetivo total, com juros, tarifas e IOF.',
  'charges.psInfoAcessibilityLabel': 'Observação: C E T é o custo efetivo total, com juros, tarifas e I O F.',
});

/*
 * Builds the content of a receipt as a title, a main amount and a series of blocks, each with a
 * heading, facts or a text. The payer comes first, then the beneficiary, then the amounts. Labels,
 * amounts and the date all follow the language passed in, not that of the app's store.
 */
import type { ForeignAmount } from '@/core/text';
import { formatDay } from '../../frame/dates';
import { formatAmount } from '../../frame/money';
import { completeRotulos } from '../../labels/own';
import type { ReadyTransfer } from '../operations';
import { receiptTitle } from '../receipt/scheduled';

/**
 * Names only the parts of the account that the receipt prints, so a fuller account object fits as
 * well.
 */
interface Booked {
  transfer: ReadyTransfer;
  account: { number: string; owner: { mainHolder: { name: string } } };
}

/** The receipt of a transfer, in the bank's format. Whoever gets it from the customer reads who has paid. */
export function writeReceipt({ transfer, account }: Booked, idioma: string, issuedAt: Date) {
  // The title is also taken from these labels, so a scheduled transfer is not headed as a receipt.
  const rotulos = completeRotulos(idioma);
  const { beneficiario, nomeMoedaDebito, nomeMoedaCredito, transferenciaAgendadaFutura: isPlanned } = transfer;
  // Returns a list so that it can be spread: a missing or empty value adds no row, for example the
  // branch of a beneficiary at another bank.
  const fact = (label: string, value = '') => (value ? [{ label, value }] : []);
  // For what leaves the account, all in its currency. The main amount is the total with the fee:
  // 100.00 debited and a fee of 35.00 give 135.00.
  const debited = (amount: ForeignAmount) => formatAmount(amount, nomeMoedaDebito, idioma);
  return {
    title: receiptTitle(transfer, rotulos),
    amount: debited(transfer.valorTotalTransferencia),
    issuedAt,
    blocks: [
      { heading: rotulos.debitAccount },
      {
        facts: [...fact(rotulos.nomeBeneficiario, account.owner.mainHolder.name), ...fact(rotulos.account, account.number)],
      },
      { heading: rotulos.beneficiary },
      {
        facts: [
          ...fact(rotulos.nomeBeneficiario, beneficiario.nomeBeneficiario),
          ...fact(rotulos.agencia, beneficiario.textoAgenciaBeneficiario),
          ...fact(rotulos.account, beneficiario.textoContaBeneficiario),
          ...fact(rotulos.bancoDestino, beneficiario.textoIdentificadorBanco),
        ],
      },
      { heading: rotulos.valores },
      {
        facts: [
          ...fact(rotulos.beneficiarioRecebe, formatAmount(transfer.valorCredito, transfer.nomeMoedaCredito, idioma)),
          ...fact(rotulos.valorDebitado, debited(transfer.valorDebito)),
          ...fact(rotulos.tarifa, debited(transfer.valorTarifa)),
          ...fact(rotulos.total, debited(transfer.valorTotalTransferencia)),
          ...fact(rotulos.date, formatDay(transfer.dataTransferencia, idioma)),
          ...fact(rotulos.contractNumber, transfer.textoContrato),
        ],
      },
      ...(isPlanned && nomeMoedaDebito !== nomeMoedaCredito ? [{ text: rotulos.cambioDoDia }] : []),
    ],
  };
}

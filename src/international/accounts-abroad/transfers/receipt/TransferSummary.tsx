/*
 * Lays out a transfer in three groups: the beneficiary, the amounts with the date, and the
 * contract number. It is used for the bank's receipt as well as for an entry of the list, so
 * amounts and number may be missing. A note about the exchange rate follows the amounts if
 * `isEstimate` says so.
 */
import type { ForeignAmount } from '@/core/text';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { formatDay } from '../../frame/dates';
import { formatAmount } from '../../frame/money';
import { useRotulos } from '../../frame/store';
import { writeAccount } from '../beneficiary/describe';
import type { Transfer } from '../operations';
import { isEstimate } from '../timeline/items';

/** The beneficiary, the cost and the bank's number of a transfer. */
export function TransferSummary({ transfer }: { transfer: Transfer }) {
  const rotulos = useRotulos();
  const { beneficiario, nomeMoedaDebito, valorTarifa, valorTotalTransferencia, textoContrato } = transfer;
  // Some beneficiaries have no branch, for example those at other banks. Empty parts are dropped
  // before joining, so that no separator is left at either end.
  const account = [beneficiario.textoAgenciaBeneficiario, writeAccount(beneficiario.textoContaBeneficiario)]
    .filter(Boolean)
    .join(' / ');
  // Compares with undefined because a fee of 0 is a real value and must still be formatted. The
  // amount received isn't passed through here, as it has its own currency.
  const inAccountCurrency = (amount?: ForeignAmount) => amount !== undefined && formatAmount(amount, nomeMoedaDebito);
  return (
    <>
      <Details
        title={rotulos.beneficiary}
        details={[
          ...fact(rotulos.nomeBeneficiario, beneficiario.nomeBeneficiario),
          ...fact(rotulos.account, account),
          ...fact(rotulos.bancoDestino, beneficiario.textoIdentificadorBanco),
        ]}
      />
      <Details
        title={rotulos.valores}
        details={[
          ...fact(rotulos.beneficiarioRecebe, formatAmount(transfer.valorCredito, transfer.nomeMoedaCredito)),
          ...fact(rotulos.valorDebitado, inAccountCurrency(transfer.valorDebito)),
          ...fact(rotulos.tarifa, inAccountCurrency(valorTarifa)),
          ...fact(rotulos.total, inAccountCurrency(valorTotalTransferencia)),
          ...fact(rotulos.date, formatDay(transfer.dataTransferencia)),
        ]}
      />
      {isEstimate(transfer) && <Note>{rotulos.cambioDoDia}</Note>}
      <Details details={fact(rotulos.contractNumber, textoContrato)} />
    </>
  );
}

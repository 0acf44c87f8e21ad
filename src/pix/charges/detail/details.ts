/*
 * Loads one charge and turns the bank's block into the shape that the screens display.
 * getRequestDetails picks the service, rejects an answer without a block and leaves the conversion
 * to formatTransactionRequestV3, which has payerOf and dueOf build the nested parts. Amounts
 * become cents there, and dates become display text. changeLabel works on the finished result and
 * decides whether the charge can be edited or reactivated.
 */
import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { formatDocument, Money, readFlag } from '@/core/text';
import { KovUser } from '@/core/user';
import { PostalCode } from '@/journeys/address/postal-code';
import { earliestFirst } from '@/journeys/amounts/benefits';
import { documentDigits } from '../../shared/document';
import { SOMETHING_WRONG } from '../../shared/gateway';
import { passesPilot } from '../../shared/pilots';
import { pixProfile } from '../../shared/profile';
import { DATES, OPERATION_TYPE, PersonType } from '../../shared/tables';
import { type DueDate, isChange, isForCash, type Payer, type PixChargeDetails } from '../charge';
import { isActive } from '../facts';
import { createdAt } from '../list/records';
import {
  type ChargeBlock,
  type ChargeQuery,
  getTransactionRequestDetailsV2,
  getTransactionRequestDetailsV3,
  type PixChargeRecord,
  YOUTH_MARK,
} from '../operations';

/** Only the number is used, so links needn't contain more. */
export type KnownCharge = Pick<PixChargeRecord, 'codigoIdentificacaoSolicitacaoPagamento'>;

export async function getRequestDetails(known: KnownCharge): Promise<PixChargeDetails> {
  const query: ChargeQuery = {
    codigoIdentificadorSolicitacao: known.codigoIdentificacaoSolicitacaoPagamento,
    pj: KovUser.isPJ(),
  };
  // Both services answer with the same type of block, so the conversion needn't know which one was
  // asked. Customers outside the cash pilot get the one that doesn't support change and
  // withdrawal.
  const detailsOf = passesPilot(pixProfile().cashPilot) ? getTransactionRequestDetailsV3 : getTransactionRequestDetailsV2;
  const { consultarSolicitacaoPixOutputV3: block } = await detailsOf(query);
  if (!block) throw new KovError(SOMETHING_WRONG);
  return formatTransactionRequestV3(block);
}

/**
 * Optional amounts such as the rebate count as 0 if they are absent. The amount of the charge
 * itself bypasses this default.
 */
const cents = (amount = 0) => Money.cents(amount);

function dueOf({
  dataVencimento,
  dataLimitePagamento,
  percentualJuro = 0,
  percentualMulta = 0,
}: ChargeBlock): DueDate | undefined {
  // Without a due date there are no terms at all, even if the block has interest or a fine. With a
  // due date but no last payment day, terminationDate is null and canPayAfterExpiration is false,
  // so the two agree.
  if (!dataVencimento) return undefined;
  return {
    expirationDate: DateUtil.format(dataVencimento),
    terminationDate: dataLimitePagamento ? DateUtil.format(dataLimitePagamento) : null,
    canPayAfterExpiration: Boolean(dataLimitePagamento),
    taxValue: percentualJuro,
    fineValue: percentualMulta,
  };
}

function payerOf({ cpfCnpjDevedor, pjDevedor, devedor }: ChargeBlock): Payer {
  // The document arrives as a number, which can't hold leading zeros, so the kind of person has to
  // be passed along. An empty result stays empty and isn't formatted.
  const digits = documentDigits(cpfCnpjDevedor, pjDevedor ? PersonType.LEGAL_ENTITY : PersonType.NATURAL_PERSON);
  return {
    payerIdentifier: digits && formatDocument(digits),
    payerEmail: devedor?.email ?? '',
    payerCep: PostalCode.write(devedor?.cep),
    payerAddress: devedor?.logradouro ?? '',
    payerComplement: devedor?.complemento ?? '',
    payerCity: devedor?.cidade ?? '',
    payerUF: devedor?.uf ?? '',
  };
}

function formatTransactionRequestV3(block: ChargeBlock): PixChargeDetails {
  const { tipoOperacao: type = OPERATION_TYPE.REQUEST_QR_CODE, timestampExpiracao: end, listaDesconto = [] } = block;
  // A missing amount must not pass for one that the payer may choose.
  const value = Money.cents(block.valorSolicitacaoPagamento);
  // The fallback only satisfies the type, since ofEnd is called solely when there is an end.
  const ofEnd = (pattern: string) => DateUtil.format(end ?? '', pattern);
  return {
    id: block.codigoIdentificacaoSolicitacaoPagamento,
    type,
    name: block.textoDescricaoSolicitacao ?? '',
    key: block.codigoDictCliente,
    value,
    changeValue: isChange({ type }) ? cents(block.valorRetirada) : undefined,
    canChangeRequestValue: value > 0 && readFlag(block.indicadorAlteraValor),
    isSinglePayment: !block.aceitaVariosPagamentos,
    conciliationCode: block.codigoIdentificadorSolicitacaoBancoCentralBrasil,
    payer: payerOf(block),
    due: dueOf(block),
    discounts: earliestFirst(
      listaDesconto.map(({ dataLimite, valorDesconto }) => ({
        date: DateUtil.format(dataLimite),
        value: cents(valorDesconto),
      })),
    ),
    dejectionValue: cents(block.valorAbatimento),
    expiry: end ? { userExpirationDate: ofEnd(DATES.DATE), userExpirationTime: ofEnd('HH:mm') } : undefined,
    createdOn: createdAt(block, DATES.DATE),
    status: block.textoEstadoSolicitacao,
    qrcode: block.qrcode,
    qrcodeImage: block.imagemQrcode,
    paymentCount: block.quantidadePagamento,
    paidValue: Money.cents(block.valorTotalPago),
  };
}

/** Label of the button for changing the charge. Undefined if it can't be changed. */
export function changeLabel(charge: PixChargeDetails): string | undefined {
  if (isForCash(charge) || !charge.isSinglePayment || charge.paymentCount > 0) return undefined;
  // If there is a pilot for this, only the pilot counts.
  const { dynamicChargePilot: pilot } = pixProfile();
  // With a pilot, the conciliation code isn't examined. Without one, a code that contains
  // YOUTH_MARK rules out changes.
  if (pilot ? !passesPilot(pilot) : charge.conciliationCode.includes(YOUTH_MARK)) return undefined;
  // Every state other than active, such as expired or archived, offers reactivation.
  return isActive(charge) ? 'ALTERAR COBRANÇA' : 'REATIVAR COBRANÇA';
}

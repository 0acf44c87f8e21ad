import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { completed, withMembers } from '@/core/request';
import { formatDocument, Money, readFlag } from '@/core/text';
import { KovUser } from '@/core/user';
import { PostalCode } from '@/journeys/address/postal-code';
import { earliestFirst } from '@/journeys/amounts/benefits';
import { allRecords } from '@/journeys/lists/records';
import { ownDay } from '../../shared/customer';
import { documentDigits } from '../../shared/document';
import { SOMETHING_WRONG } from '../../shared/gateway';
import { keyText } from '../../shared/key';
import { passesPilot } from '../../shared/pilots';
import { pixProfile } from '../../shared/profile';
import { DATES, OPERATION_TYPE, PersonType } from '../../shared/tables';
import { type DueDate, isChange, isForCash, type Payer, type PixChargeDetails } from '../charge';
import { isActive } from '../facts';
import { createdAt, isArchived } from '../list/records';
import {
  CHARGE_STATE,
  type ChargeBlock,
  type ChargeQuery,
  getTransactionRequestDetailsV2,
  getTransactionRequestDetailsV3,
  type PixChargeRecord,
  YOUTH_MARK,
} from '../operations';
import { chargePayments } from './payments';

/** A charge from the list, or only its number. */
export type KnownCharge = Partial<PixChargeRecord> & Pick<PixChargeRecord, 'codigoIdentificacaoSolicitacaoPagamento'>;

export async function getRequestDetails({ tipoOperacao: _, ...known }: KnownCharge): Promise<PixChargeDetails> {
  const query: ChargeQuery = {
    codigoIdentificadorSolicitacao: known.codigoIdentificacaoSolicitacaoPagamento,
    pj: KovUser.isPJ(),
  };
  const detailsOf = passesPilot(pixProfile().cashPilot) ? getTransactionRequestDetailsV3 : getTransactionRequestDetailsV2;
  const { consultarSolicitacaoPixOutputV3: block } = await detailsOf(query);
  if (!block) throw new KovError(SOMETHING_WRONG);
  // The details may not repeat what the list has already said. Only the kind has to come from them, because the older service
  // treats all charges alike.
  const { codigoIdentificacaoSolicitacaoPagamento, codigoIdentificadorSolicitacaoBancoCentralBrasil } = known;
  const identified = completed(block, {
    codigoIdentificacaoSolicitacaoPagamento,
    codigoIdentificadorSolicitacaoBancoCentralBrasil,
  }) as ChargeBlock;
  return { ...formatTransactionRequestV3({ ...known, ...identified }), ...(await paidSoFar(query, block)) };
}

type Paid = Pick<PixChargeDetails, 'paymentCount' | 'paidValue'>;

/** Some answers don't say what has been paid. Then the list of payments does. */
async function paidSoFar(query: ChargeQuery, { quantidadePagamento: paymentCount, valorTotalPago }: ChargeBlock): Promise<Paid> {
  if (paymentCount !== undefined && valorTotalPago !== undefined) return { paymentCount, paidValue: Money.cents(valorTotalPago) };
  const payments = await allRecords(chargePayments, query.codigoIdentificadorSolicitacao);
  return { paymentCount: payments.length, paidValue: Money.sum(payments.map((each) => Money.cents(each.valorPagamento))) };
}

const cents = (amount = 0) => Money.cents(amount);

function dueOf({
  dataVencimento,
  dataLimitePagamento,
  percentualJuro = 0,
  percentualMulta = 0,
}: ChargeBlock): DueDate | undefined {
  if (!dataVencimento) return undefined;
  return {
    expirationDate: ownDay(dataVencimento),
    terminationDate: dataLimitePagamento ? ownDay(dataLimitePagamento) : null,
    canPayAfterExpiration: Boolean(dataLimitePagamento),
    taxValue: percentualJuro,
    fineValue: percentualMulta,
  };
}

function payerOf({ cpfCnpjDevedor, pjDevedor, devedor }: ChargeBlock): Payer {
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

/** The bank may have another name for the key than in the order that has created the charge. */
const withKey: (block: ChargeBlock) => ChargeBlock = withMembers({ codigoDictCliente: /dict|chave/i });

function formatTransactionRequestV3(block: ChargeBlock): Omit<PixChargeDetails, keyof Paid> {
  const { tipoOperacao: type = OPERATION_TYPE.REQUEST_QR_CODE, timestampExpiracao: end, listaDesconto = [] } = block;
  // A missing amount must not pass for one that the payer may choose.
  const value = Money.cents(block.valorSolicitacaoPagamento);
  const ofEnd = (pattern: string) => DateUtil.format(end ?? '', pattern);
  return {
    id: block.codigoIdentificacaoSolicitacaoPagamento,
    type,
    name: block.textoDescricaoSolicitacao ?? '',
    key: keyText(withKey(block).codigoDictCliente),
    value,
    changeValue: isChange({ type }) ? cents(block.valorRetirada) : undefined,
    canChangeRequestValue: value > 0 && readFlag(block.indicadorAlteraValor),
    isSinglePayment: !block.aceitaVariosPagamentos,
    conciliationCode: block.codigoIdentificadorSolicitacaoBancoCentralBrasil ?? '',
    payer: payerOf(block),
    due: dueOf(block),
    discounts: earliestFirst(
      listaDesconto.map(({ dataLimite, valorDesconto }) => ({ date: ownDay(dataLimite), value: cents(valorDesconto) })),
    ),
    dejectionValue: cents(block.valorAbatimento),
    expiry: end ? { userExpirationDate: ofEnd(DATES.DATE), userExpirationTime: ofEnd('HH:mm') } : undefined,
    createdOn: createdAt(block, DATES.DATE),
    status: block.textoEstadoSolicitacao ?? (isArchived(block) ? CHARGE_STATE.ARCHIVED : undefined),
    qrcode: block.qrcode,
    qrcodeImage: block.imagemQrcode,
  };
}

/** Label of the button for changing the charge. Undefined if it can't be changed. */
export function changeLabel(charge: PixChargeDetails): string | undefined {
  if (isForCash(charge) || !charge.isSinglePayment || charge.paymentCount > 0) return undefined;
  // If there is a pilot for this, only the pilot counts.
  const { dynamicChargePilot: pilot } = pixProfile();
  if (pilot ? !passesPilot(pilot) : charge.conciliationCode.includes(YOUTH_MARK)) return undefined;
  return isActive(charge) ? 'ALTERAR COBRANÇA' : 'REATIVAR COBRANÇA';
}

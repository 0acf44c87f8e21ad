/*
 * Holds the data of a new charge while the customer moves through the steps, and turns it into the
 * request. newCharge fills the draft from route parameters, the screens change it, and chargeBody
 * builds the body once inForce has dropped what no longer counts. Amounts come in as reais, are
 * kept in cents and leave as reais again.
 */
import { DateUtil } from '@/core/date';
import { type Cents, Money } from '@/core/text';
import type { Discount } from '@/journeys/amounts/benefits';
import { bankDay } from '@/journeys/source';
import type { FormattedContact } from '../contacts/contact';
import { isPix, type KindEntry } from '../covenant/kinds';
import type { ChargeBody, Debtor, IssuedCharge } from './operations';

/** Draft of a new charge. Amounts are in cents, dates "DD/MM/YYYY" or "". */
export interface ChargeDraft {
  covenantNumber: number;
  chargeName: string;
  /** 0 lets the payer choose. */
  chargeValue: Cents;
  /**
   * Contains unticked kinds too; selectedKinds picks those that are checked.
   */
  paymentKindsAvailableList: KindEntry[];
  /** Set if the charge was started from a contact. */
  contactId?: number;

  /**
   * Everything below only counts if this is true. It is kept so that customers find their entries again when they change their
   * mind.
   */
  hasDueDate: boolean;
  dueDate: string;
  /** The last day on which it can be paid. */
  chargeDeadlineDate: string;
  interestRateAndFeeSelected: boolean;
  interestRatePercentageValue: number;
  feePercentageValue: number;
  discountSelected: boolean;
  discounts: Discount[];
  /** The contact who should pay. */
  payerId?: number;
  debtor?: Debtor;

  /**
   * The result screen takes the number and the link from here.
   */
  issued?: IssuedCharge;
}

const DAYS_TO_PAY = 30;
const EXPIRATION_TIME = '23:59';

/**
 * A function and not a constant, so that the limit is worked out from bankDay at each call and
 * callers don't share one discounts list.
 */
export const noConditions = () => ({
  dueDate: '',
  chargeDeadlineDate: bankDay(DAYS_TO_PAY),
  interestRateAndFeeSelected: false,
  interestRatePercentageValue: 0,
  feePercentageValue: 0,
  discountSelected: false,
  discounts: [],
});

/**
 * These codes are looked up in receiveOptionsList and also serve as ids of the checkboxes for
 * further conditions.
 */
export const RECEIVE_OPTIONS_CODES = { INTEREST_RATE: 'INTEREST_RATE', DISCOUNT: 'DISCOUNT' };

/** Parameters from other screens. The older routes start in the middle, with amounts in reais. */
export interface NewChargeParams {
  contactId?: number;
  covenantNumber?: number;
  receiveDescription?: string;
  receiveValue?: number;
  receiveTypeList?: (KindEntry & { receiveTypeCode?: KindEntry['paymentKindCode'] })[];
  dueDate?: string;
  deadline?: string;
  receiveOptionsList?: string[];
  discounts?: { dataLimiteParaAplicarDesconto: string; valorNominalDesconto: number }[];
}

/**
 * A receiveValue of 10.5 becomes 1050 cents. A contactId also makes that contact the payer, and a
 * dueDate that isn't empty switches hasDueDate on. A deadline of '' is kept and means no limit,
 * because only a missing one gets the default. If a kind has a receiveTypeCode, that wins over its
 * paymentKindCode.
 */
export function newCharge(given: NewChargeParams = {}): ChargeDraft {
  const { contactId, receiveTypeList = [], dueDate = '', receiveOptionsList: options = [], discounts = [] } = given;
  const usual = noConditions();
  return {
    ...usual,
    covenantNumber: given.covenantNumber ?? 0,
    chargeName: given.receiveDescription ?? '',
    chargeValue: Money.cents(given.receiveValue ?? 0),
    paymentKindsAvailableList: receiveTypeList.map((kind) => ({
      ...kind,
      paymentKindCode: kind.receiveTypeCode ?? kind.paymentKindCode,
    })),
    contactId,
    payerId: contactId,
    hasDueDate: dueDate !== '',
    dueDate,
    chargeDeadlineDate: given.deadline ?? usual.chargeDeadlineDate,
    interestRateAndFeeSelected: options.includes(RECEIVE_OPTIONS_CODES.INTEREST_RATE),
    discountSelected: options.includes(RECEIVE_OPTIONS_CODES.DISCOUNT),
    discounts: discounts.map((each) => ({
      date: each.dataLimiteParaAplicarDesconto,
      value: Money.cents(each.valorNominalDesconto),
    })),
  };
}

export const selectedKinds = ({ paymentKindsAvailableList }: ChargeDraft) =>
  paymentKindsAvailableList.filter(({ checked }) => checked);

/**
 * An empty cpf falls through to cnpj. The dash goes before the last four digits of the phone
 * number, so 999990000 becomes 99999-0000.
 */
export const debtorOf = (contact: FormattedContact): Debtor => ({
  cpfCnpj: contact.cpf || contact.cnpj || '',
  nome: contact.name,
  apelido: contact.nickname,
  email: contact.email,
  ddd: contact.ddd,
  telefone: contact.phoneWithoutDdd?.replace(/(\d{4})$/, '-$1'),
  endereco: contact.address,
  complemento: contact.complement,
  bairro: contact.district,
  cidade: contact.city,
  uf: contact.uf,
  cep: contact.zipCode,
});

/** Removes everything that the customer has entered but then switched off. */
export function inForce(draft: ChargeDraft): ChargeDraft {
  // A payer picked on the due date road is dropped, and the contact from which the charge was
  // started, if any, takes that place again. The limit goes back to the default whatever was
  // entered, so a charge without a due date still has a last day.
  if (!draft.hasDueDate) return { ...draft, ...noConditions(), payerId: draft.contactId, debtor: undefined };
  return {
    ...draft,
    ...(!draft.interestRateAndFeeSelected && { interestRatePercentageValue: 0, feePercentageValue: 0 }),
    ...(!draft.discountSelected && { discounts: [] }),
  };
}

/**
 * Dates change their format on the way, from 31/03/2025 to 2025-03-31, except in the discounts,
 * where they stay as entered. The limit gets the end of its day, here 2025-03-31 23:59:59, and an
 * empty one sends no timestamp. hasDueDate sets the single payment flag and also decides whether
 * the due date fields are sent at all.
 */
export function chargeBody(given: ChargeDraft): ChargeBody {
  // Has to come before anything is read, otherwise entries that were switched off would end up in
  // the body.
  const draft = inForce(given);
  const { chargeDeadlineDate: limit } = draft;
  return {
    numeroConvenio: draft.covenantNumber,
    nomeSolicitacaoPagamento: draft.chargeName,
    valorSolicitacaoPagamento: Money.reais(draft.chargeValue),
    listaTipoPagamento: selectedKinds(draft).map((kind) => ({
      codigoTipoPagamento: kind.paymentKindCode,
      ...(isPix(kind) && { codigoChavePagamentoInstantaneo: kind.pixKey?.pixKeyCode }),
    })),
    indicadorPagamentoUnico: draft.hasDueDate,
    timestampLimiteSolicitacaoPagamento: limit ? `${DateUtil.format(limit, 'YYYY-MM-DD')} ${EXPIRATION_TIME}:59` : undefined,
    codigoPessoa: draft.payerId,
    ...(draft.hasDueDate && {
      dataVencimento: DateUtil.format(draft.dueDate, 'YYYY-MM-DD'),
      percentualJuros: draft.interestRatePercentageValue,
      percentualMulta: draft.feePercentageValue,
      descontos: draft.discounts.map(({ date, value }) => ({
        dataLimiteParaAplicarDesconto: date,
        valorNominalDesconto: Money.reais(value),
        valorPercentualDesconto: 0,
      })),
      devedor: draft.debtor,
    }),
  };
}

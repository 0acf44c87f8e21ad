/*
 * Separates the plan the app works with from the insurer's record. readPlan renames the wire
 * fields once, and the other functions derive request keys, ids, texts and document codes from its
 * result without changing it.
 */
import { inReais } from '@/core/text';
import type { Figure } from '../kit/Figures';
import type { QuoteDraft } from '../quote/quote';
import { HELP_TEXT_CODES } from './operations';
import type { PlanKey, WirePlan, WireService } from './records';

export interface ProtectionPlan {
  /** The code of the type of plan. */
  id: number;
  name: string;
  /**
   * Needed together with id to name one plan to the insurer.
   */
  modalityItemCode: number;
  isForFamily: boolean;
  /**
   * Shown in the texts as received, without parsing.
   */
  vigency: { initial: string; end: string };
  numberOfMonths: number;
  /** In reais. */
  monthValue: number;
  services: WireService[];
}

export interface ProtectionDraft extends QuoteDraft {
  /**
   * Absent until the plans screen has passed one on.
   */
  plan?: ProtectionPlan;
}

/**
 * Only the exact code "FAMILIA" makes a family plan. With other codes the plan gets the driver's
 * documents and skips the property step.
 */
export const readPlan = (plan: WirePlan): ProtectionPlan => ({
  id: plan.codigoModalidade,
  name: plan.textoPlano,
  modalityItemCode: plan.codigoItemModalidade,
  isForFamily: plan.codigoTipoPlano === 'FAMILIA',
  vigency: { initial: plan.dataInicioVigencia, end: plan.dataFimVigencia },
  numberOfMonths: plan.quantidadeMes,
  monthValue: plan.valorMensal,
  services: plan.listaServico,
});

/**
 * Restores the wire names for requests: id 2102 with item 2 becomes codigoModalidade 2102 and
 * codigoItemModalidade 2.
 */
export const planKeyOf = ({ id, modalityItemCode }: ProtectionPlan): PlanKey => ({
  codigoModalidade: id,
  codigoItemModalidade: modalityItemCode,
});

/** Several plans can be of the same type. */
export const planId = ({ id, modalityItemCode }: ProtectionPlan) => `${id} ${modalityItemCode}`;

/**
 * Here monthValue is formatted text, unlike the number of the same name in the plan.
 */
export const getSelectedPlan = ({ name, vigency, numberOfMonths, monthValue }: ProtectionPlan) => ({
  title: `Kov ${name}`,
  subtitle: `Vigência de ${vigency.initial} até ${vigency.end}`,
  monthsOfPayment: `Pagamento mensal ${numberOfMonths}x`,
  monthValue: inReais(monthValue),
});

export const getMonthValueInfo = ({ monthValue, numberOfMonths }: ProtectionPlan): Figure[] => [
  { label: 'Valor mensal', value: inReais(monthValue) },
  { label: 'Parcelas', value: `${numberOfMonths}x` },
];

/**
 * Both codes hang on one flag, so the manual and the terms belong to the same kind of plan.
 */
export const documentCodesOf = ({ isForFamily }: ProtectionPlan) =>
  isForFamily
    ? { manual: HELP_TEXT_CODES.FAMILY_SERVICE_MANUAL, terms: HELP_TEXT_CODES.FAMILY_TERMS }
    : { manual: HELP_TEXT_CODES.DRIVER_SERVICE_MANUAL, terms: HELP_TEXT_CODES.DRIVER_TERMS };

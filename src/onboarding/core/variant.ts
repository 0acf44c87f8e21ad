import { IS_IOS } from '@/core/device/platform';
import { FeatureFlag } from '@/core/features';
import { KovClientManager, type OpeningClient, type VariantName } from './client';
import { ParameterConstants } from './codes';
import type { DoneTask, Identity } from './operations';

/** Identifies a task in requests. */
export interface TaskIds {
  jobCode: number;
  /** The customer concerned. For companies, it is the company, unless the server names one of its people. */
  mciTask?: number;
}

/** Everything that differs between the types of request. The steps are the same for all. */
export interface OpeningVariant {
  /** `codigoTipoSolicitacao…` */
  requestType: number;
  identity(client: OpeningClient, task: TaskIds): Identity;
  /** The content of the request that marks a task as done. */
  taskDone(client: OpeningClient, task: TaskIds): DoneTask;
  /** `waitMs` is needed if the server only learns a moment later that the check was passed. */
  captcha?: { isOn(): boolean; waitMs?: number };
  /** The type of request has a bundle of its own, which closes when the customer leaves. */
  ownsBundle: boolean;
}

const { ONBOARDING_CODE, ONBOARDING_CODE_PJ, TYPE_PHONE_IOS_CODE, TYPE_PHONE_ANDROID_CODE } = ParameterConstants;

const olderTaskDone: OpeningVariant['taskDone'] = ({ protocol, mciCompany }, { jobCode, mciTask }) => ({
  codigoTarefaSolicitacaoConta: jobCode,
  numeroProtocoloSolicitacaoConta: protocol,
  codigoClienteSolicitacaoConta: mciTask ?? mciCompany,
});

const captcha = { isOn: () => FeatureFlag.isFeatureEnabled('CAPTCHA_ONBOARDING') };

export const VARIANTS: Record<VariantName, OpeningVariant> = {
  individual: {
    requestType: ONBOARDING_CODE,
    identity: ({ mci }) => ({ codigoCliente: mci }),
    taskDone: ({ protocol, mci }, { jobCode }) => ({
      codigoTarefa: jobCode,
      numeroProtocoloSolicitacaoConta: protocol,
      codigoCliente: mci,
    }),
    captcha,
    ownsBundle: false,
  },
  company: {
    requestType: ONBOARDING_CODE_PJ,
    identity: ({ mci, mciCompany }) => ({ codigoCliente: mci, codigoEmpresa: mciCompany }),
    taskDone: olderTaskDone,
    // Only for companies can the bank make exceptions for certain customers and phones.
    captcha: { isOn: () => FeatureFlag.isFeatureEnabledRuleException('CAPTCHA_ONBOARDING_PJ'), waitMs: 2000 },
    ownsBundle: false,
  },
  youth: {
    requestType: ONBOARDING_CODE,
    identity: ({ protocol }, { jobCode }) => ({ numeroProtocoloSolicitacao: protocol, codigoTarefa: jobCode }),
    taskDone: ({ protocol }, { jobCode }) => ({ codigoTarefa: jobCode, numeroProtocoloSolicitacaoConta: protocol }),
    captcha,
    ownsBundle: true,
  },
  portal: {
    requestType: ONBOARDING_CODE_PJ,
    identity: ({ protocol, holder }) => ({ numeroProtocoloSolicitacaoConta: protocol, indicadorTitularidade: holder }),
    taskDone: olderTaskDone,
    ownsBundle: true,
  },
};

export const currentVariant = () => VARIANTS[KovClientManager.getClient().variant];

/** The value of `codigoTipoEquipamento` and similar fields. */
export const deviceType = () => (IS_IOS ? TYPE_PHONE_IOS_CODE : TYPE_PHONE_ANDROID_CODE);

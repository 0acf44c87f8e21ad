/*
 * Translates the numeric codes of a device into what the screens show and allow. One table gives
 * the known states their texts and at most one action, so the list and the details page agree on
 * what a state means.
 */
import type { Device } from './operations';

export const GooglePayStatusEnum = { ACTIVE: 1, INACTIVE: 2, SUSPENDED: 3, DELETED: 4, PENDENT: 5 } as const;
export const GooglePayDeviceTypeEnum = { phone: 1, smartwatch: 2 } as const;
export const GooglePayActionEnum = {
  ACTIVATE: 'ATIVAR',
  REACTIVATE: 'REATIVAR',
  SUSPEND: 'SUSPENDER',
  DELETE: 'EXCLUIR',
} as const;
/**
 * These words serve as the label of the first button and as the ending of the text keys, so
 * changing one affects both.
 */
export type DeviceAction = (typeof GooglePayActionEnum)[keyof typeof GooglePayActionEnum];

interface Status {
  label: string;
  explanation: string;
  /** The action that the state allows, besides removing the card. */
  action?: DeviceAction;
}

/**
 * Object keys are strings, so the code 3 finds the entry written as SUSPENDED. DELETED has no
 * entry, as the screen's list leaves such devices out.
 */
const statuses: Record<string, Status | undefined> = {
  [GooglePayStatusEnum.ACTIVE]: {
    label: 'Ativo',
    explanation: 'Este dispositivo paga com o seu cartão. Se não estiver com você, suspenda-o.',
    action: GooglePayActionEnum.SUSPEND,
  },
  [GooglePayStatusEnum.INACTIVE]: {
    label: 'Aguardando ativação',
    explanation: 'Ative somente se foi você quem adicionou o cartão a este dispositivo.',
    action: GooglePayActionEnum.ACTIVATE,
  },
  [GooglePayStatusEnum.SUSPENDED]: {
    label: 'Suspenso',
    explanation: 'Este dispositivo não paga com o seu cartão até você reativá-lo.',
    action: GooglePayActionEnum.REACTIVATE,
  },
  [GooglePayStatusEnum.PENDENT]: {
    label: 'Pendente',
    explanation: 'Abra o Google Pay neste dispositivo e conclua o cadastro do cartão.',
  },
};

/**
 * Always gives a status: a code outside the table, say 9, gets general texts and no action.
 */
export const statusOf = ({ codigoEstado }: Device): Status =>
  statuses[codigoEstado] ?? { label: 'Situação desconhecida', explanation: 'Se não reconhece este dispositivo, exclua-o.' };

export const isIn = (device: Device, state: keyof typeof GooglePayStatusEnum) =>
  device.codigoEstado === GooglePayStatusEnum[state];

/**
 * Every code but that of a smartwatch gets the phone icon, so an unknown type still has one.
 */
export const iconOf = ({ codigoTipoDispositivo }: Device) =>
  codigoTipoDispositivo === GooglePayDeviceTypeEnum.smartwatch ? 'smart-watch-square' : 'mobile-phone-1';

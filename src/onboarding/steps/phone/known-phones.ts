import { onlyDigits } from '@/core/text';
import { maskPhone } from '@/journeys/sms-code/maskPhone';
import type { OpeningTask } from '../../core/useTask';
import { deviceType } from '../../core/variant';
import { attachDevice, listCellphones, listDevicePhones, listHardware } from './operations';

function listOf({ client: { variant, protocol, mci, mciCompany }, variant: { requestType } }: OpeningTask) {
  if (mciCompany) return listHardware({ codigoTipoEquipamento: 14, mci, codigoMciPj: mciCompany });
  if (variant !== 'youth') return listCellphones({ numeroProtocoloSolicitacaoConta: protocol });
  return listDevicePhones({
    codigoTipoEquipamento: 14,
    numeroProtocoloSolicitacaoConta: protocol,
    codigoTipoSolicitacaoConta: requestType,
  });
}

/**
 * Options whose ids are the digits. If the bank has hidden some, it still knows which number is meant. Numbers that are too short are left
 * out.
 */
export async function requestPhoneList(task: OpeningTask) {
  const labels = new Map((await listOf(task)).map((number) => [onlyDigits(number), maskPhone(number)]));
  return [...labels].map(([id, label]) => ({ id, label })).filter(({ label }) => label);
}

export function attachPhone({ client: { variant, protocol, mci, mciCompany }, jobCode }: OpeningTask) {
  const tipoEquipamento = deviceType();
  if (mciCompany) return attachDevice({ tipoEquipamento, mci, mciEmpresa: mciCompany });
  if (variant === 'youth') return attachDevice({ tipoEquipamento, codigoTarefa: jobCode, numeroProtocoloSolicitacao: protocol });
  return attachDevice({ tipoEquipamento, numeroProtocoloProduto: protocol });
}

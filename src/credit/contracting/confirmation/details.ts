import { answerAtHand } from '@/core/query';
import { formatCpf } from '@/core/text';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';
import { paysCashback } from '../../lines/line';
import { isOfFamily } from '../../lines/registry';
import { getBasicData } from '../back-end/operations';
import type { Draft } from '../draft';

function detailsRoute({ line, backEnd }: Draft) {
  if (isOfFamily(line, 'accessibility')) return 'AccessibilityModalitiesDetails';
  return backEnd.isCloud || isOfFamily(line, 'payroll') ? 'CentralCreditAccountHolderConfirmationDetails' : 'MoreDetailsGeneric';
}

async function findCpf() {
  const { cpfCgc } = await answerAtHand(getBasicData, { codigoCliente: Number(KovUser.personMci) });
  return formatCpf(String(cpfCgc).padStart(11, '0'));
}

/**
 * For lines with cashback, the details show the CPF that receives it. If the CPF can't be loaded, the customer gets a message and
 * stays on the summary.
 */
export async function showDetails(
  draft: Draft,
  show: (screen: ReturnType<typeof detailsRoute>, params: { cpf?: string }) => void,
) {
  if (!paysCashback(draft.line)) return show(detailsRoute(draft), {});
  const cpf = await run(findCpf);
  if (cpf) show(detailsRoute(draft), { cpf });
}

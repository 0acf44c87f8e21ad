/*
 * Draws one charge in the lists, with its name, creation day, kind of cash code, standing and
 * amount. Without an action, pressing the row opens the details. With one, the row itself has no
 * press handler and its button does the work.
 */
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { ActionLine } from '@/design-system/components/line/ActionLine';
import { DATES } from '../../shared/tables';
import { isForCash, kindName } from '../charge';
import { countPayments, showValue, stateTag } from '../facts';
import { CHARGE_STATE, type PixChargeRecord } from '../operations';
import { createdAt, isArchived } from './records';

interface Props {
  charge: PixChargeRecord;
  navigation: Navigation;
  /** A button at the end of the row. */
  action?: { label: string; icon: string; onPress(): void };
}

function standing(charge: PixChargeRecord) {
  const { textoEstadoSolicitacao: state, quantidadePagamento: count } = charge;
  // Comes before the state because archiving in the app updates only the flag of the kept record,
  // whose state may still say active.
  if (isArchived(charge)) return stateTag(CHARGE_STATE.ARCHIVED)?.label;
  // An active charge with 2 payments shows their number instead of "Ativa". With none, or once the
  // charge is paid, the state is shown, and an unknown state adds nothing to the description.
  return count > 0 && state !== CHARGE_STATE.PAID ? countPayments(count) : stateTag(state)?.label;
}

/** A row that opens the charge. */
export function ChargeRow({ charge, navigation, action }: Props) {
  const kind = { type: charge.tipoOperacao };
  const name = charge.textoDescricaoSolicitacao || 'Pix';
  const cents = Money.cents(charge.valorSolicitacaoPagamento);
  const open = () => navigation.navigate('PixTransactionRequestDetails', { transaction: charge });
  return (
    <ActionLine
      label={name}
      description={[createdAt(charge, DATES.DATE), isForCash(kind) && kindName(kind), standing(charge)]
        .filter(Boolean)
        .join(' · ')}
      value={showValue(cents)}
      onPress={action ? undefined : open}
      suffixIconButtonProps={
        action && { iconProps: { name: action.icon }, accessibilityLabel: `${action.label} ${name}`, onPress: action.onPress }
      }
    />
  );
}

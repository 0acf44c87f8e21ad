import type { Navigation } from '@/core/navigation';
import { kit } from '@/core/ports';
import { rotulosNow } from '../../frame/store';
import { transferRecords } from '../timeline/records';

/** Away from the button that gave the order, to the list that shows what became of it. */
export function tellUnconfirmed(navigation: Navigation, bankText?: string): void {
  const { semConfirmacao, semConfirmacaoTexto } = rotulosNow();
  navigation.navigate('TransferenciasTimeLine');
  void transferRecords.reload();
  kit().KovAlert.alert([semConfirmacaoTexto, bankText].filter(Boolean).join('\n\n'), 'INFO', semConfirmacao);
}

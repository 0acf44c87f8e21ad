import { formatPhone } from '@/core/text';
import type { TimelineItemPropsType } from '@/design-system/components/timeline/TimelineItem';
import { TrackingDetailKind, type TrackingStep } from './records';

interface Look {
  icon: string;
  text?: string;
}

/** For the current step: who is working on it, or what comes next. */
const AWAITED: Record<string, Look | undefined> = {
  event: { icon: 'ui-clock', text: 'Em andamento' },
  provider: { icon: 'ui-user', text: 'A seguir' },
  inspected: { icon: 'ui-search', text: 'Em andamento' },
  final: { icon: 'ui-clock', text: 'A seguir' },
};
const STATES: Record<string, Look | undefined> = {
  disabled: { icon: 'ui-radiobutton-off' },
  pending: { icon: 'ui-warning', text: 'Depende de você' },
  completed: { icon: 'check' },
};

const UNKNOWN: Look = { icon: 'ui-clock' };

/** "Prestador: Ana Sá, (61) 99999-0000", as far as the insurer has said it. */
function describe({ tipo, nome, telefone }: NonNullable<TrackingStep['detalhe']>): string {
  const who = [tipo && TrackingDetailKind[tipo], nome].filter(Boolean).join(': ');
  return [who, telefone && formatPhone(telefone)].filter(Boolean).join(', ');
}

/** The steps of a request, with the people who work on them and a way to call these. */
export const timelineOf = (steps: TrackingStep[], call: (phone: string) => void): TimelineItemPropsType[] =>
  steps.map(({ tipo, estado, titulo, data, detalhe }, place) => {
    const { icon, text } = (estado === 'waiting' ? AWAITED[tipo] : STATES[estado]) ?? UNKNOWN;
    const phone = detalhe?.telefone;
    return {
      id: String(place),
      label: titulo,
      iconName: icon,
      info: data ?? text,
      paragraph: detalhe && describe(detalhe),
      linkNavigationProps: phone
        ? { label: 'Ligar', accessibilityLabel: `Ligar para ${detalhe.nome ?? 'o profissional'}`, onPress: () => call(phone) }
        : undefined,
    };
  });

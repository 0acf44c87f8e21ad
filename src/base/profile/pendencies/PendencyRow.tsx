import { DateUtil } from '@/core/date';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { Pendency } from './operations';
import { iconOf } from './types';

const writeMoment = (timestamp: string) => DateUtil.formatDate(timestamp, 'YYYY-MM-DD-HH.mm.ss.SSS', 'DD/MM/YYYY [às] HH:mm:ss');

/** What waits or has waited, for whom, since when, and how much. */
export function PendencyRow({ pendency, onPress }: { pendency: Pendency; onPress?(): void }) {
  const { textoOperacao, nomeFavorecido, valorOperacao, timestampInclusao } = pendency;
  return (
    <NavigationLine
      chevron={onPress !== undefined}
      prefixIconProps={{ name: iconOf(pendency) }}
      label={textoOperacao}
      description={[nomeFavorecido, writeMoment(timestampInclusao)].filter(Boolean).join('\n')}
      value={valorOperacao && `R$ ${valorOperacao}`}
      onPress={onPress}
    />
  );
}

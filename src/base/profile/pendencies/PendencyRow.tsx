import { iconOf } from '@/base/security/pending-signature/types';
import { DateUtil } from '@/core/date';
import { inReais } from '@/core/text';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { LineBody } from '@/design-system/components/line/LineBody';
import { Caption } from '@/design-system/components/text/Caption';
import type { Pendency } from '@/journeys/pendencies/operations';

const writeMoment = (timestamp: string) => DateUtil.format(timestamp, 'DD/MM/YYYY [às] HH:mm:ss');

interface PendencyRowProps {
  pendency: Pendency;
  onPress?(): void;
}

/** An operation with its amount, recipient and date. */
export function PendencyRow({ pendency, onPress }: PendencyRowProps) {
  const { textoOperacao, nomeFavorecido, valorOperacao, timestampInclusao } = pendency;
  return (
    <ContainerLine onPress={onPress}>
      <LineBody
        chevron={onPress !== undefined}
        prefixIconProps={{ name: iconOf(pendency) }}
        label={textoOperacao}
        value={valorOperacao && inReais(valorOperacao)}
      >
        {nomeFavorecido && <Caption soft>{nomeFavorecido}</Caption>}
        <Caption soft>{writeMoment(timestampInclusao)}</Caption>
      </LineBody>
    </ContainerLine>
  );
}

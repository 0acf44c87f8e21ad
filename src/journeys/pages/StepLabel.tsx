import { Caption } from '@/design-system/components/text/Caption';
import { sentenceCase } from '@/design-system/writing/sentenceCase';

/** The number of the current step. "PASSO 1 de 11 - CONTATO" is drawn in sentence case, like "Passo 1 de 7". */
export function StepLabel({ children }: { children: string }) {
  const drawn = children.startsWith('PASSO') ? sentenceCase(children.toUpperCase()) : children;
  return (
    <Caption soft accessibilityLabel={drawn === children ? undefined : children}>
      {drawn}
    </Caption>
  );
}

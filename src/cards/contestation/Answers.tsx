import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Occurrence } from './operations';

/** The bank's answers to a question. Tapping one chooses it. */
export const Answers = <A extends Occurrence>({ answers, onChoose }: { answers: A[]; onChoose(answer: A): void }) => (
  <CardRows>
    {answers.map((answer) => (
      <NavigationLine
        key={answer.codigoParticularidadeMotivoOcorrencia}
        label={answer.textoDescricaoParticularidadeMotivo}
        onPress={() => onChoose(answer)}
      />
    ))}
  </CardRows>
);

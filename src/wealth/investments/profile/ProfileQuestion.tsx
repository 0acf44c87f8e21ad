/*
 * Shows one question with its possible answers and the progress so far. The choice stays in this
 * component until the customer presses the button, and only then goes to `onReply` as a pair of
 * codes. The parent keeps the replies and decides what comes next.
 */
import { type ReactNode, useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { StepLabel } from '@/journeys/pages/StepLabel';
import type { InvestorQuestion, Reply } from './operations';

interface Props {
  header: ReactNode;
  question: InvestorQuestion;
  /**
   * Counts from 0, so the first of five questions is shown as "Pergunta 1 de 5", with the progress
   * at 20.
   */
  place: number;
  count: number;
  /** The earlier answer, if the customer has gone back. */
  given?: Reply;
  onReply(reply: Reply): void;
}

export function ProfileQuestion({ header, question, place, count, given, onReply }: Props) {
  const { codigoPergunta, textoPergunta, listaResposta } = question;
  // The radio buttons identify their options by text, so the code is converted. The earlier answer
  // is read only when the component is mounted.
  const [chosen, setChosen] = useState(given && String(given.codigoResposta));
  // Finds the original answer again, so that `onReply` gets the code as the bank sent it and not
  // as text. Undefined until something is chosen.
  const reply = listaResposta.find(({ codigoResposta }) => String(codigoResposta) === chosen);
  return (
    <ScreenContainer
      header={header}
      footer={
        <ChoiceButton
          label={place === count - 1 ? 'Ver meu perfil' : 'Próxima'}
          chosen={reply}
          onPress={({ codigoResposta }) => onReply({ codigoPergunta, codigoResposta })}
        />
      }
    >
      <ProgressBar half still value={(100 * (place + 1)) / count} accessibilityLabel="Andamento" />
      <StepLabel>{`Pergunta ${place + 1} de ${count}`}</StepLabel>
      <Title size="large">{textoPergunta}</Title>
      <RadioButtonGroup
        accessibilityLabel={textoPergunta}
        options={listaResposta.map(({ codigoResposta, textoResposta }) => ({ id: String(codigoResposta), label: textoResposta }))}
        selectedId={chosen}
        onSelect={setChosen}
      />
    </ScreenContainer>
  );
}

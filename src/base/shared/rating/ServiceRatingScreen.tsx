/*
 * Collects a number of stars with matching reasons and sends them to the bank. The survey is
 * parsed once from the route's JSON, and the number of stars decides which of its reasons are
 * offered. After a success the screen leaves and shows a toast; after a failure it stays open with
 * the selection intact.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useBack } from '@/journeys/flow/useBack';
import { run } from '@/journeys/task/run';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { sendRating } from './operations';
import { StarRating } from './StarRating';
import { readSurvey, showTags } from './survey';

type Props = ScreenProps<{
  /** Number of stars that the customer has already chosen. */
  rating?: number;
  /** Identifies the conversation or visit that is being rated. */
  parameters?: object;
  /** JSON with the survey. */
  conteudo?: string;
  /** Clears the stars on the previous screen. */
  setInitStar?(): void;
}>;

/**
 * Indexed by the number of stars, so the first text is the prompt for 0 and the last belongs to 5.
 */
const opinions = ['Toque nas estrelas para avaliar', 'Muito ruim', 'Ruim', 'Regular', 'Bom', 'Muito bom'];

/** Lets the customer rate a service and choose reasons. */
export default function ServiceRatingScreen({ navigation, route: { params } }: Props) {
  const [starCount, setStarCount] = useState(params.rating ?? 0);
  const [chosenTags, chooseTags] = useState(new Set<string>());
  const [survey] = useState(() => readSurvey(params.conteudo));
  // Several links can name the same reason. showTags returns the same object for each of them, so
  // a Set is enough: links to 9, 8, 9 give the options 9 and 8, without a repeated id.
  const tags = [...new Set(showTags(survey, starCount))];

  function leave() {
    // Messages can open this screen too, with a text instead of a function.
    if (typeof params.setInitStar === 'function') params.setInitStar();
    navigation.goBack();
  }
  useBack(leave);

  // Reasons depend on the stars, so a new number starts with none. StarRating doesn't call this
  // for the number already chosen.
  function handleStars(stars: number) {
    setStarCount(stars);
    chooseTags(new Set());
  }

  async function send() {
    // The buttons use text ids, the request numbers: "3" becomes 3. Stars and reasons follow the
    // spread, so that a parameter of the same name can't replace them.
    const rating = { ...params.parameters, quantidadeEstrela: starCount, listaMotivo: [...chosenTags].map(Number) };
    // sendRating resolves to nothing, so a success is turned into true to be recognizable below.
    const isSent = await run(() => sendRating(rating).then(() => true));
    if (!isSent) return;
    leave();
    showToast({ message: 'Obrigado pela sua avaliação' });
  }

  return (
    <ScreenContainer
      header={<KovNavigationHeader title="Avalie o atendimento" navigation={navigation} />}
      footer={<Button label="Enviar avaliação" disabled={!starCount} onPress={send} />}
    >
      <StarRating starCount={starCount} onChoose={handleStars} />
      <KovText secondary style={{ textAlign: 'center' }}>
        {opinions[starCount]}
      </KovText>
      {tags.length > 0 && (
        <SelectButtons
          stacked
          multiple
          label="O que pesou na sua nota?"
          options={tags.map((tag) => ({ id: String(tag.codigoTipoMotivoSelecao), label: tag.textoTipoMotivoSelecao }))}
          checkedIds={chosenTags}
          onSelect={chooseTags}
        />
      )}
    </ScreenContainer>
  );
}

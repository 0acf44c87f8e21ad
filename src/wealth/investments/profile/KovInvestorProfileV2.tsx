/*
 * Takes the customer through the investor questionnaire: a first page, one page per question, and
 * the resulting profile. `obtained` and `place` decide which page is drawn, and `replies` keeps
 * the answers by the place of their question. Nothing is sent until the last question, when
 * `findNewProfile` saves all the answers and loads the profile. Every way out of the screen goes
 * through `end`, except where the opener has replaced going back with `goBackAction`.
 */
import { useState } from 'react';
import { withSlashes } from '@/core/date';
import { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { changeAnswer, fetchAnswer, useAskedOnce } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ask } from '@/journeys/asking/ask';
import { useBack } from '@/journeys/flow/useBack';
import { fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { hasInvestorProfile, loadProfile, type ProfileParams, useInvestorProfile } from './gate';
import { getClientApi, type InvestorProfile, type Reply, saveAnswers, saveRefusal } from './operations';
import { ProfileQuestion } from './ProfileQuestion';

const TITLE = 'Perfil de investidor';
/**
 * No question has this place, so the first page is drawn. Going back from question 0 leads here,
 * as 0 - 1 is -1.
 */
const START = -1;

/**
 * The answers must be saved before the profile is fetched, since the new profile depends on them.
 * One that is missing or still expired counts as a failure, so the customer never sees it as a
 * result.
 */
async function findNewProfile(listaResposta: Reply[]) {
  await saveAnswers({ listaResposta });
  const profile = await fetchAnswer(loadProfile);
  if (!hasInvestorProfile(profile)) throw new KovError('Seu perfil ainda não está pronto. Tente de novo em instantes.');
  return profile;
}

const confirmRefusal = () =>
  ask({
    icon: 'ui-information',
    title: 'Investir sem responder?',
    text: 'Sem o seu perfil, não podemos recomendar investimentos nem dizer se um produto combina com você. A escolha fica por sua conta.',
    yes: 'Seguir sem responder',
    no: 'Voltar',
  });

function titleFor(profile?: InvestorProfile) {
  // The profile may still be loading or may have failed to load, so the title claims nothing about
  // it.
  if (!profile) return TITLE;
  if (hasInvestorProfile(profile)) return `Seu perfil hoje é ${profile.textoDescricaoPerfil}`;
  return hasInvestorProfile(profile, undefined, true) ? 'Seu perfil de investidor venceu' : 'Descubra seu perfil de investidor';
}

const confirmExit = () =>
  ask({
    title: 'Sair do questionário?',
    text: 'As respostas que você já deu não serão guardadas.',
    yes: 'Sair',
    no: 'Continuar respondendo',
  });

export default function KovInvestorProfileV2({ navigation, route }: ScreenProps<ProfileParams>) {
  const { typeCall, hideDismiss, hideExit, goBackAction, onCallback } = route.params;
  // The place of a question tells which one comes next, so the list must stay as it is.
  const query = useAskedOnce(() => getClientApi());
  // Only needed for the first page. If it fails, a notice appears there, and the questionnaire can
  // still be answered.
  const current = useInvestorProfile();
  const [place, setPlace] = useState(START);
  const [replies, setReplies] = useState<Reply[]>([]);
  const [obtained, setObtained] = useState<InvestorProfile>();
  const questions = query.data ?? [];

  // With a callback, the opener has to leave the screen itself, as `askForProfile` does with
  // `pop`. Going back here as well would close one screen too many.
  const end = (profile?: InvestorProfile) => (onCallback ? onCallback(navigation, profile) : navigation.goBack());
  // Asks for confirmation only if there are answers to lose.
  const exit = async () => (replies.length === 0 || (await confirmExit())) && end();

  // Once there is a result, the answers have been saved, so going back ends the questionnaire with
  // the profile instead of returning to the last question.
  useBack(() => {
    if (obtained) end(obtained);
    else if (place > START) setPlace(place - 1);
    else (goBackAction ?? end)();
  });

  async function refuse() {
    const profile = (await confirmRefusal()) && (await run(() => saveRefusal().then(() => fetchAnswer(loadProfile))));
    // Reached without a profile if the customer decides against refusing or if the task fails.
    // Both leave the first page open.
    if (!profile) return;
    // Without any answers, the bank may only say that there is no profile.
    const refused = { ...profile, indicadorRecusaRespostaQuestionario: 'S' };
    // Stores the refusal in the known answer too, so that a later `validateProfile` with "REFUSAL"
    // accepts it and doesn't ask again.
    changeAnswer(loadProfile, undefined, () => refused);
    end(refused);
  }

  async function reply(given: Reply) {
    // Replaces the answer at this place in a copy and keeps the later ones. If the customer
    // returns to question 0 of two answered ones, [A, B] becomes [C, B].
    const listaResposta = Object.assign([...replies], { [place]: given });
    setReplies(listaResposta);
    // With five questions, places 0 to 3 move on and place 4 sends the answers. The local list is
    // sent because `replies` doesn't contain the last answer yet. If sending fails, the last
    // question stays open for another try.
    if (place < questions.length - 1) setPlace(place + 1);
    else setObtained(await run(() => findNewProfile(listaResposta)));
  }

  // Has to come before the questions, because `place` still points to the last one.
  if (obtained) {
    return (
      <ResultScreen
        lead="Seu perfil de investidor é"
        title={obtained.textoDescricaoPerfil}
        text={obtained.textoExplicacaoPerfil}
        details={fact('Válido até', withSlashes(obtained.dataValidadePerfil))}
        next={{ label: 'Continuar', onPress: () => end(obtained) }}
        onClose={() => end(obtained)}
      />
    );
  }

  const header = <NavbarHeader title={TITLE} onClose={hideExit ? undefined : exit} />;
  if (questions[place]) {
    const step = { place, count: questions.length, question: questions[place], given: replies[place] };
    // The key gives each question a fresh component. Without it, the choice made in one question
    // would carry over to the next.
    return <ProfileQuestion key={place} {...step} header={header} onReply={reply} />;
  }

  return (
    <ScreenContainer
      header={header}
      footer={
        <>
          <Button label="Responder questionário" disabled={questions.length === 0} onPress={() => setPlace(0)} />
          {typeCall === 'REFUSAL' && <Button label="Prefiro não responder" kind="secondary" onPress={refuse} />}
          {!hideDismiss && <Button label="Agora não" kind="transparent" onPress={() => end()} />}
        </>
      }
    >
      <Loaded query={query}>
        {() => (
          <>
            <Message
              iconName="user-check"
              title={titleFor(current.data)}
              text={`Com ${questions.length} perguntas rápidas sabemos quais investimentos combinam com você.`}
            />
            {current.error && <NotLoaded what="o seu perfil atual" />}
            <Note>Usamos suas respostas apenas para avaliar investimentos, conforme a Lei Geral de Proteção de Dados.</Note>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/*
 * Shows the customer's operational limit and the four things that can be done with rural product
 * notes. The limit query starts when the screen mounts. If introduced.once runs its callback, a
 * two-page tutorial takes the place of the normal content until the customer closes it. Afterwards
 * the screen shows either a message for customers without a limit, or the limit's amounts with
 * links to the issuing flow and to the note list. The three list links open the same screen and
 * differ only in the purpose they pass.
 */
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { wordsOf } from './failures';
import { introduced } from './introduction';
import type { Purpose } from './manage/purposes';
import { NotePage } from './NotePage';
import { consultarLimiteOperacional } from './operations';

const pages = [
  {
    illustration: 'welcomeTwo',
    text: 'Venda hoje a safra de amanhã',
    description: 'Com a cédula de produto rural, a CPR, você promete parte da produção e recebe o dinheiro agora.',
  },
  {
    illustration: 'welcomeThree',
    text: 'Você escolhe como pagar',
    description: 'Em parcelas, de uma vez no vencimento ou com os juros descontados no começo.',
  },
];

/** First screen for rural product notes, with the customer's limit and the possible actions. */
export default function RuralProductNotes({ navigation }: ScreenProps) {
  // False at first, so the limit is what gets rendered until the effect below finds that the
  // introduction is due.
  const [isNew, setNew] = useState(false);
  // The query and its alert come before the early return for the tutorial, because hooks must run
  // in the same order on every render. As a result the limit is already loading while the tutorial
  // is shown.
  const query = useAnswer(consultarLimiteOperacional);
  useErrorAlert(query.error, wordsOf(query.error));
  useEffect(() => {
    void introduced.once(() => setNew(true));
  }, []);

  if (isNew) {
    // The final button and closing the tutorial do the same and uncover the limit. Only onLeave
    // goes back to the previous screen.
    const begin = () => setNew(false);
    return (
      <TutorialScreen pages={pages} end={{ label: 'COMEÇAR', onPress: begin }} onClose={begin} onLeave={navigation.goBack} />
    );
  }
  return (
    <NotePage>
      <Loaded query={query}>
        {({ numeroLimiteOperacionalCliente, valorLimiteOperacional, valorLimiteDisponivel }) => {
          // A missing number and 0 both count as having no limit, so neither the amounts nor the
          // links are shown.
          if (!numeroLimiteOperacionalCliente) {
            const text = 'Procure sua agência para pedir um limite, e emita cédulas por aqui depois.';
            return (
              <Message iconName="ui-information" title="Você ainda não tem limite para cédulas" text={text} action={talkToUs} />
            );
          }
          // Returns a handler instead of navigating itself, so that list('follow') can be called
          // during rendering without opening the list.
          const list = (purpose: Purpose) => () => navigation.navigate('RuralProductNoteList', { purpose });
          return (
            <>
              <Details
                title="Limite operacional"
                details={[
                  ...fact('Disponível', inReais(valorLimiteDisponivel)),
                  ...fact('Total', inReais(valorLimiteOperacional)),
                ]}
              />
              <CardRows>
                <NavigationLine
                  label="Emitir cédula"
                  description="Simule e receba o dinheiro na sua conta"
                  onPress={() => navigation.navigate('RuralProductNoteFirstStep')}
                />
                <NavigationLine label="Minhas cédulas" onPress={list('follow')} />
                <NavigationLine label="Liquidar cédula" onPress={list('settle')} />
                <NavigationLine label="Cancelar cédula" onPress={list('cancel')} />
              </CardRows>
            </>
          );
        }}
      </Loaded>
    </NotePage>
  );
}

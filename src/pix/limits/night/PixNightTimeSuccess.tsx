import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { tell } from '@/journeys/asking/ask';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { successTexts, USUAL_SUCCESS_TEXTS } from './texts';

/** "Das 22h às 6h" */
type Props = ScreenProps<{ chosen?: string }>;

/** The result after changing the night period, with texts from the bank's editors. */
export default function PixNightTimeSuccess({ navigation, route: { params } }: Props) {
  const [texts, setTexts] = useState<typeof USUAL_SUCCESS_TEXTS>();
  // Under the loader, so that the text doesn't change while the customer is reading it.
  useEffect(() => void run(successTexts).then(setTexts), []);
  const { notice } = texts ?? USUAL_SUCCESS_TEXTS;

  function showMore() {
    if (!texts) return KovAlert.alert('Não foi possível carregar as informações');
    const { lead, title, description } = texts.more;
    tell({ lead, title, text: description });
  }

  return (
    <ResultScreen
      title={notice.title}
      text={notice.description}
      details={fact('Horário noturno', params.chosen)}
      next={{ label: 'Ver meus limites' }}
      other={{ label: 'Saiba mais', onPress: showMore }}
      onClose={() => navigation.goBack()}
    />
  );
}

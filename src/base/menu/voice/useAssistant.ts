/*
 * Runs the search for a menu entry and keeps the state that the assistant shows. Spoken sentences
 * pass from hear through permission and recognition into find, where typed ones start directly. A
 * match with an action goes to onFound, a group becomes options, a failed request raises an alert,
 * and no match counts as a failed try. Once the component is gone, pending steps stop early.
 */
import { useEffect, useRef, useState } from 'react';
import { KovVoiceAssistant } from '@/core/shell';
import { alertError } from '@/journeys/task/run';
import { leavesOf, type MenuItem } from '../tree/MenuItem';
import { usableItems } from '../tree/usableItems';
import { fetchMatchingMenuItem } from './assistant';
import { canHear, checkAuthorization } from './checkAuthorization';

const example = 'Por exemplo: “transferir 50 reais para Ana amanhã”.';

const atFirst = () => ({
  loading: false,
  listening: false,
  showRecognitionButton: canHear(),
  numberOfTries: 0,
  subtitle: 'O que você quer fazer?',
  description: example,
  /** The entries of the group that was found. */
  options: [] as MenuItem[],
});

const tryAgainMessage = 'Não entendi. Pode dizer de outro jeito?';
const tryAgainBetterMessage = 'Ainda não encontrei. Tente só com o nome do serviço, como “extrato”.';

/** Handles spoken and typed sentences until the assistant has found the right entry. */
export function useAssistant(onFound: (item: MenuItem) => void) {
  const [state, setState] = useState(atFirst);
  const change = (changes: Partial<typeof state>) => setState((former) => ({ ...former, ...changes }));
  const isLeft = useRef(false);
  useEffect(() => {
    // React's strict mode runs the effect, its cleanup and the effect again in development.
    // Without this line the hook would then count as left from the start.
    isLeft.current = false;
    return () => {
      isLeft.current = true;
      KovVoiceAssistant.stopListening();
    };
  }, []);

  // The first failure finds numberOfTries at 0, shows tryAgainMessage and stores 1. The second
  // finds 1, shows tryAgainBetterMessage and stores 2, from which the component offers a person.
  const setTryAgainState = (inputMode: 'voice' | 'text') =>
    setState(({ numberOfTries }) => ({
      options: [],
      loading: false,
      listening: false,
      showRecognitionButton: inputMode === 'voice',
      numberOfTries: numberOfTries + 1,
      subtitle: numberOfTries ? tryAgainBetterMessage : tryAgainMessage,
      description: example + (inputMode === 'voice' ? '\nToque no microfone para uma nova busca.' : ''),
    }));

  async function find(input: string, inputMode: 'voice' | 'text' = 'text') {
    change({ loading: true, listening: false });
    const item = input.trim() ? await fetchMatchingMenuItem(input) : undefined;
    if (isLeft.current) return;
    // Without the reason, customers would look for other words.
    if (item instanceof Error) {
      change({ loading: false });
      return alertError(item);
    }
    if (item?.acao) {
      // Resets first, because the assistant may still be there when the customer comes back from
      // the opened screen.
      change(atFirst());
      return onFound(item);
    }
    // usableItems can leave a group without entries; that counts as not found too.
    const options = item ? leavesOf(usableItems([item])) : [];
    if (options.length === 0) return setTryAgainState(inputMode);
    change({ ...atFirst(), options, subtitle: item?.texto ?? '', description: 'Escolha uma opção, ou diga mais.' });
  }

  async function hear() {
    if (!(await checkAuthorization()) || isLeft.current) return;
    change({ listening: true });
    // A failed recognition is treated like silence: the empty text makes find skip the request and
    // count a failed try.
    const said = await KovVoiceAssistant.listen().catch(() => '');
    if (!isLeft.current) await find(said, 'voice');
  }

  return { ...state, find, hear };
}

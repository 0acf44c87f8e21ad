import { useEffect, useRef, useState } from 'react';
import type { MenuItem } from '../tree/MenuItem';
import { fetchMatchingMenuItem } from './assistant';
import { checkAuthorization } from './checkAuthorization';
import { listen } from './listen';

const first = {
  loading: false,
  listening: false,
  showRecognitionButton: listen !== undefined,
  numberOfTries: 0,
  subtitle: 'O que você quer fazer?',
  description: 'Por exemplo: “transferir 50 reais para Ana amanhã”.',
};

const tryAgainMessage = 'Não entendi. Pode dizer de outro jeito?';
const tryAgainBetterMessage = 'Ainda não encontrei. Tente só com o nome do serviço, como “extrato”.';

/** Takes what the customer says or types until the assistant finds the entry that is meant. */
export function useAssistant(onFound: (item: MenuItem) => void) {
  const [state, setState] = useState(first);
  const change = (changes: Partial<typeof first>) => setState((former) => ({ ...former, ...changes }));
  const microphone = useRef<AbortController>(null);
  useEffect(() => () => microphone.current?.abort(), []);

  const setTryAgainState = (inputMode: 'voice' | 'text') =>
    setState(({ numberOfTries }) => ({
      loading: false,
      listening: false,
      showRecognitionButton: inputMode === 'voice',
      numberOfTries: numberOfTries + 1,
      subtitle: numberOfTries ? tryAgainBetterMessage : tryAgainMessage,
      description: first.description + (inputMode === 'voice' ? '\nToque no microfone para uma nova busca.' : ''),
    }));

  async function find(input: string, inputMode: 'voice' | 'text' = 'text') {
    change({ loading: true, listening: false });
    const item = input.trim() ? await fetchMatchingMenuItem(input) : undefined;
    if (!item?.acao) return setTryAgainState(inputMode);
    change(first);
    onFound(item);
  }

  async function hear() {
    if (!listen || !(await checkAuthorization())) return;
    microphone.current = new AbortController();
    change({ listening: true });
    const said = await listen(microphone.current.signal).catch(() => '');
    if (!microphone.current.signal.aborted) await find(said, 'voice');
  }

  return { ...state, find, hear };
}

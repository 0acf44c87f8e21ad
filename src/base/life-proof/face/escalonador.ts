export const MESSAGE_SEM_ROSTO = 'Encaixe seu rosto na moldura';
export const MESSAGE_THANKS = 'Pronto, obrigado';

/** Time to read a message before the next one takes its place. */
const READING_TIME = 1200;

/** Tells the customer what to do, no faster than one can read: of the messages that wait, the newest is shown. */
export function createEscalonador() {
  let show = (_message: string) => {};
  let shown = '';
  let next: string | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function showNext() {
    timer = undefined;
    if (next === undefined || next === shown) return;
    shown = next;
    show(shown);
    timer = setTimeout(showNext, READING_TIME);
  }

  return {
    adicionaCallbackEscalonador(callback: (message: string) => void) {
      show = callback;
    },
    adicionaMessagemFila(message: string) {
      next = message;
      if (!timer) showNext();
    },
    stop: () => clearTimeout(timer),
  };
}

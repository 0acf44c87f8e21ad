export const MESSAGE_SEM_ROSTO = 'Encaixe seu rosto na moldura';
export const MESSAGE_THANKS = 'Pronto, obrigado';

/** How long a message stays, so that it can be read. */
const READING_TIME = 1200;

/** Shows instructions to the customer, but not faster than they can be read. If several are waiting, only the newest is shown. */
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

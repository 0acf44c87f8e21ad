/** How late a timer is at least if the phone has stopped the app in the background, and the time that an answer gets after that. */
const WAS_AWAY = 3000;
const AFTER_RETURN = 5000;

/**
 * Calls `end` if no answer has come after `ms`. When the customer returns to the app, the time is often over before an answer that has
 * come in the meantime can be read. So it gets a little more time. Returns the function to call with the answer, which ends the wait.
 */
export function whenLate(ms: number, end: () => void): () => void {
  const due = Date.now() + ms;
  let timer = setTimeout(() => {
    if (Date.now() - due < WAS_AWAY) end();
    else timer = setTimeout(end, AFTER_RETURN);
  }, ms);
  return () => clearTimeout(timer);
}

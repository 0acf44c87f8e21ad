import { openLayers, subscribeToLayers, takesOver } from '@/design-system/overlay/stack';
import type { EngagementSession, Stop } from '../session';
import type { Content, ContentEnding } from './content';
import { drawContent } from './drawContent';

const USUAL_SECONDS = 60;
const LONGEST_SECONDS = 3600;

/** A toast gets an extra second for its animations. */
function timeOf({ type, exibitionTime }: Content): number {
  const seconds = Number(exibitionTime) > 0 ? Math.min(Number(exibitionTime), LONGEST_SECONDS) : USUAL_SECONDS;
  return (type === 'toast' ? seconds + 1 : seconds) * 1000;
}

/** Queues pushes, toasts and invitations, shows each when it's its turn, and makes sure that each ends exactly once. */
export class Stage {
  private waiting: Content[] = [];
  private readonly displayed = new Map<Content, Stop>();

  constructor(private readonly session: EngagementSession) {
    // Wait until the current change of the overlays is done: closing one often opens the next.
    session.onClose(subscribeToLayers(() => this.waiting.length > 0 && session.after(0, () => this.showNext())));
    session.onClose(() => this.withdraw(() => true));
  }

  add(content: Content): void {
    this.waiting.push(content);
    this.showNext();
  }

  /** Removes contents, whether they are waiting or on the screen, without counting that as an answer. */
  withdraw(test: (content: Content) => boolean): Content[] {
    const gone = [...this.displayed.keys(), ...this.waiting].filter(test);
    this.waiting = this.waiting.filter((content) => !gone.includes(content));
    for (const content of gone) this.remove(content);
    return gone;
  }

  /** A push may appear together with a toast or an invitation. Nothing may cover a question, a password or a loader. */
  private canShowInvite({ type }: Content): boolean {
    const types = [...this.displayed.keys()].map((content) => content.type);
    const foreign = openLayers().filter(takesOver).length - (types.includes('bottom-sheet') ? 1 : 0);
    return foreign <= 0 && (type === 'push' ? !types.includes('push') : types.length === 0);
  }

  private showNext() {
    for (const content of [...this.waiting]) {
      if (this.session.isClosed || !this.canShowInvite(content)) continue;
      this.waiting = this.waiting.filter((other) => other !== content);
      const stopTimer = this.session.after(timeOf(content), () => this.end(content, { status: 'ignored' }));
      const erase = drawContent(content, (ending) => this.end(content, ending));
      this.displayed.set(content, () => {
        stopTimer();
        erase();
      });
      content.onDisplayed?.();
    }
  }

  private end(content: Content, ending: ContentEnding) {
    if (this.remove(content)) this.session.attempt(() => content.onEnd(ending));
  }

  private remove(content: Content): boolean {
    const stop = this.displayed.get(content);
    this.displayed.delete(content);
    stop?.();
    return stop !== undefined;
  }
}

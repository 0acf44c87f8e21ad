interface Cover {
  message?: string;
  /** False where the next screen says how it went. */
  showsEnding?: boolean;
}

/** Covers the screen while the bank carries out what the customer has confirmed, and shows how it went before it goes on. */
export async function reinforced<A>(task: () => Promise<A>, { message, showsEnding = true }: Cover = {}): Promise<A> {
  const { KovReinforcementAnimation } = await import('@/ui-kit/overlays/KovReinforcementAnimation');
  const end = (succeeded: boolean) =>
    new Promise<void>((resolve) => {
      if (showsEnding) return KovReinforcementAnimation.hide(succeeded, resolve);
      KovReinforcementAnimation.leave();
      resolve();
    });
  KovReinforcementAnimation.show(message);
  try {
    const answer = await task();
    await end(true);
    return answer;
  } catch (error) {
    await end(false);
    throw error;
  }
}

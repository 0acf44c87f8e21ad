export const pause = (time) => new Promise((resolve) => setTimeout(resolve, time));

/** Waits until something is true, or until the time is over. */
export async function until(isTrue, time = 20_000) {
  for (const end = Date.now() + time; Date.now() < end; await pause(50)) {
    const result = await isTrue();
    if (result) return result;
  }
  return undefined;
}

/** Waits until a screen has loaded and stays the same for a moment. */
export async function untilStill(read, isLoading) {
  let before;
  await until(async () => {
    const now = isLoading() ? undefined : await read();
    if (now !== undefined && now === before) return true;
    before = now;
    await pause(150);
    return false;
  }, 5000);
}

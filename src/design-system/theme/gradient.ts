import type { Tokens } from './tokens';

/** The style for a drawn background, such as "linear-gradient(…)". Phones and browsers name it differently. */
export const drawnBackground = (image: string) => ({ backgroundImage: image, experimental_backgroundImage: image }) as object;

/** The ground of a screen with news: at the top, the usual one has a soft colour. */
export const fadeFrom = (colour: string, { ColorBackgroundDefault }: Tokens) =>
  drawnBackground(`linear-gradient(${colour}, ${ColorBackgroundDefault} 330px)`);

/** The style for a drawn background, such as "linear-gradient(…)". Phones and browsers name it differently. */
export const drawnBackground = (image: string) => ({ backgroundImage: image, experimental_backgroundImage: image }) as object;

/** Removes choices that the options no longer contain. Otherwise they would be sent although the customer can't see them. */
export const stillOffered = <T>(chosen: T[], options: { id: unknown }[]): T[] =>
  chosen.filter((each) => options.some(({ id }) => String(id) === String(each)));

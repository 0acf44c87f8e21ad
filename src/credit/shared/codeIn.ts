/** The code of the chosen option. It goes back as the bank has sent it, because it may be a text with leading zeros. */
export const codeIn = <Option, Name extends keyof Option>(
  options: Option[] | undefined,
  name: Name,
  id: string,
): Option[Name] | undefined => options?.find((each) => String(each[name]) === id)?.[name];

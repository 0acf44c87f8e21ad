/** Servers send texts as lists of lines, each in a record with a single field. A line without a value starts a new paragraph. */
export const joinLines = (lines: object[] = []) =>
  lines
    .map((line) => Object.values(line)[0])
    .map((words) => (words ? `${words} ` : '\n\n'))
    .join('');

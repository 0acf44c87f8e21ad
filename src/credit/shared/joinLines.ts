/** Servers break a text into lines, each a record with one member. A line without a value begins a paragraph. */
export const joinLines = (lines: object[] = []) =>
  lines
    .map((line) => Object.values(line)[0])
    .map((words) => (words ? `${words} ` : '\n\n'))
    .join('');

/**
 * Servers send texts as lists of lines, each as a text or in a record with a single field. A line without a value starts a new
 * paragraph. A short text may also come alone.
 */
export const joinLines = (lines: string | (string | object)[] = []) =>
  [lines]
    .flat()
    .map((line) => (typeof line === 'string' ? line : Object.values(line)[0]))
    .map((words) => (words ? `${words} ` : '\n\n'))
    .join('');

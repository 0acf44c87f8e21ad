const LONGEST = 100;

/**
 * Removes everything from the name that could lead out of its folder. The file extension stays, because it decides how the file
 * opens.
 */
export function safeFileName(name: string): string {
  const printable = [...name].filter((character) => character >= ' ' && character !== '\x7f').join('');
  const flat = printable.replace(/[\\/]/g, '-');
  const ending = /\.\w{1,10}$/.exec(flat)?.[0] ?? '';
  const stem = flat.slice(0, flat.length - ending.length).replace(/^\.+/, '') || 'arquivo';
  return [...stem].slice(0, LONGEST - ending.length).join('') + ending;
}

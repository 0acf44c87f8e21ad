// What travels between an application and the bank. Plain records, because a page's own Request and
// Response drop the very headers that a server lives on: Host, Cookie and Set-Cookie.

export interface Letter {
  method: string;
  /** "https://api.kovara.test/path?query" */
  url: string;
  /** Names in small letters. */
  headers: Record<string, string | string[] | undefined>;
  text: string;
}

export interface Reply {
  status: number;
  headers: Record<string, string>;
  text: string;
}

export const header = (letter: Letter, name: string) => letter.headers[name.toLowerCase()]?.toString();

export const reply = (status: number, text: string, type = 'application/json'): Reply => ({
  status,
  headers: { 'Content-Type': `${type}; charset=utf-8` },
  text,
});

/** An answer that is no record: a page for a browser, or a drawing. */
export class Page {
  constructor(
    readonly text: string,
    readonly type = 'text/html',
  ) {}
}

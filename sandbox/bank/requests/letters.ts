// Requests from the app to the bank, and the responses. They are plain objects, because a browser's Request and Response drop
// headers that the server needs: Host, Cookie and Set-Cookie.

export interface Letter {
  method: string;
  /** "https://api.kovara.test/path?query" */
  url: string;
  /** The names are in lower case. */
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

/** A response that isn't JSON, such as a web page or a drawing. */
export class Page {
  constructor(
    readonly text: string,
    readonly type = 'text/html',
  ) {}
}

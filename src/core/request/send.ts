import { GENERAL_ERROR_MESSAGE, LoginEnded } from '@/core/errors';
import { KovRNRequestInterceptor } from '@/core/shell';
import { currentLogin } from '@/core/user';
import { readAnswer, understand } from './answer';
import { exchange } from './exchange';
import { failed, saysError, unanswered, unlessSigned } from './failures';
import { callInterceptors } from './interceptors';
import { isSigned, type ServerMessage } from './message';
import { reportSuccess } from './report';
import { versionedService } from './versioned-services';

interface ServerRequest extends ServerMessage {
  /** Converts the answer's text into the result. */
  read?: (text: string) => any;
  /** Don't throw on an error status: the caller handles refusals itself. */
  anyStatus?: boolean;
  /** A stored answer may be used as long as the server considers it valid. */
  versioned?: boolean;
  logOk?: boolean;
  outlivesLogin?: boolean;
}

/**
 * Every request to the bank goes through here. It is sent only once, because only the caller knows whether repeating it is safe.
 * If the login ends, the request isn't sent any more, or its answer is discarded.
 */
export async function send(request: ServerRequest): Promise<any> {
  const { read = readAnswer, anyStatus, versioned, logOk, outlivesLogin, otherwise = GENERAL_ERROR_MESSAGE } = request;
  const login = currentLogin();
  const checkLogin = () => {
    if (login.isOver && !outlivesLogin) throw new LoginEnded();
  };

  const service = versioned ? versionedService(request) : undefined;
  const kept = service?.json && understand(service.json, read);
  if (kept) return kept.result;

  await shellReady();
  checkLogin();
  const answer = await exchange(request).finally(checkLogin);
  const succeeded = answer.status >= 200 && answer.status < 300 && !saysError(answer.text);
  callInterceptors({ ...answer, url: request.url, ok: succeeded });
  if (!succeeded && !anyStatus) throw failed(request, answer);

  const understood = understand(answer.text, read);
  if (!understood) throw unanswered(request, String(answer.status), unlessSigned(request, otherwise));

  if (service) service.json = answer.text;
  if (logOk && !isSigned(request)) reportSuccess(request.method, request.url, answer.status);
  return understood.result;
}

/** Resolves when the shell allows requests. Waiting callers continue in the order in which they came. */
async function shellReady(): Promise<void> {
  while (!(await KovRNRequestInterceptor.isReady())) await readySignal();
}

async function readySignal() {
  let subscription: { remove(): void } | undefined;
  await new Promise<void>((resolve, reject) => {
    subscription = KovRNRequestInterceptor.addListener('ready', resolve);
    // Ask again, because the signal may have come just before we started to listen.
    KovRNRequestInterceptor.isReady().then((ready) => ready && resolve(), reject);
  });
  subscription?.remove();
}

import { timeoutPromise } from '@/core/request';
import { shellFetch } from '@/core/shell';
import { dataUri } from './source';

export interface Picture {
  /** Only 200 means that this is the requested picture. Servers also send pictures with an error status. */
  status: number;
  /** The picture as "data:image/png;base64,...". */
  uri: string;
}

const PATIENCE = 30_000;
// File servers often send pictures with a general content type.
const PICTURE = /^data:(image\/|(application|binary)\/octet-stream)/;

let before = Promise.resolve();

/** Starts each request in a task of its own. Starting those of a whole screen at once would block touches. */
function inOwnTask() {
  before = before.then(() => new Promise((begin) => setTimeout(begin)));
  return before;
}

async function download(address: string): Promise<Picture> {
  await inOwnTask();
  const answer = await shellFetch(address);
  const uri = await dataUri(await answer.blob());
  if (!PICTURE.test(uri)) throw new Error(`The address gives no picture: ${answer.status}`);
  return { status: answer.status, uri };
}

const ongoing = new Map<string, Promise<Picture>>();

/**
 * Downloads pictures. Simultaneous requests for the same address share one download. It is forgotten when it ends, so a failed
 * one can be tried again.
 */
export const SourceController = {
  getOngoingFetch: (address: string) => ongoing.get(address),

  setOngoingFetch(address: string, picture: Promise<Picture>) {
    const forget = () => ongoing.delete(address);
    ongoing.set(address, picture);
    picture.then(forget, forget);
  },

  singleFetch(address: string): Promise<Picture> {
    const started = SourceController.getOngoingFetch(address);
    if (started) return started;
    const picture = timeoutPromise(download(address), PATIENCE);
    SourceController.setOngoingFetch(address, picture);
    return picture;
  },
};

import { timeoutPromise } from '@/core/request';
import { shellFetch } from '@/core/shell';
import { dataUri } from './source';

export interface Picture {
  /** 200 for the picture that was asked for; servers also send pictures with a refusal. */
  status: number;
  /** The picture itself: "data:image/png;base64,...". */
  uri: string;
}

const PATIENCE = 30_000;
// Storage servers often call a picture a mere stream of bytes.
const PICTURE = /^data:(image\/|(application|binary)\/octet-stream)/;

let before = Promise.resolve();

/** To send a request takes time. A screen full of pictures would hold up the finger if it sent all in one task. */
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

/** Whoever wants the same picture at the same time shares one download. Ended ones are forgotten, so a failed one can succeed. */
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

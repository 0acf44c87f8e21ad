/*
 * Finds the links of pension documents and opens them in the preview screen. The exported
 * functions differ only in how they find the link: openLink gets that search as a callback, runs
 * it, checks the result and navigates. A plan's link is joined from pieces, and a fund's link is
 * polled for.
 */
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { poll } from '@/journeys/order/poll';
import { run } from '@/journeys/task/run';
import { BUTTON_MODE, type PreviewParams } from '@/ui-kit/document/preview-params';
import { downloadPdfRequest, getFundRegulation, getPlanRegulation, type LinkPiece } from './operations';

/** Long addresses are sent in pieces, and the first piece isn't always the beginning. */
export function joinLink(pieces: LinkPiece[]): string {
  const texts = pieces.map(({ textoUniversalResourceLocator }) => textoUniversalResourceLocator);
  const isBeginning = (text: string) => text.includes('https://');
  return [texts.findLast(isBeginning) ?? '', ...texts.filter((text) => !isBeginning(text))].join('');
}

async function openLink(title: string, find: () => Promise<string | undefined>, navigation: Navigation, failureTitle?: string) {
  // The check is part of the task given to run, so an unusable link is handled like a failed
  // request.
  const load = async () => {
    const link = await find();
    if (!link || !/^https?:\/\//.test(link))
      throw new KovError('O documento ainda não está disponível. Tente de novo em instantes.');
    return link;
  };
  const resource = await run(load, { title: failureTitle });
  if (!resource) return;
  const params: PreviewParams = { title, documentType: 'url', resource, buttonMode: BUTTON_MODE.DOWNLOAD_PDF };
  navigation.navigate('DocumentPreviewScreen', params);
}

/** The server creates the file on the first request. */
async function regulationOf(id: number): Promise<string | undefined> {
  // An answer without a status counts as made, which ends the polling.
  const isMade = ({ data }: { data?: { status?: string } }) => data?.status !== 'PROCESSANDO';
  const answer = await poll(() => getFundRegulation({ id }), isMade, { count: 5, interval: 1000 });
  // The last answer may still be in progress. Undefined then makes openLink report that the
  // document isn't available yet.
  return isMade(answer) ? answer.data?.url : undefined;
}

/** Also finds other documents of a sale, by the number of the simulation or product. */
export const showPensionDocument = (numero: number, navigation: Navigation, title = 'Proposta', failureTitle?: string) =>
  openLink(title, () => downloadPdfRequest({ numero }), navigation, failureTitle);

export const openFundRegulation = (id: number, navigation: Navigation) =>
  openLink('Regulamento', () => regulationOf(id), navigation);

export const openPlanRegulation = (matricula: string, navigation: Navigation) =>
  openLink('Regulamento', () => getPlanRegulation({ matricula }).then(joinLink), navigation);

/*
 * Joins the query for debates and the digest store of the session into the list of one tab. Both
 * sources become rows first, and are then filtered by their closed state and sorted together. The
 * digest is requested on mount, when the session or the tab changes, and on reload.
 */
import { useEffect } from 'react';
import { create } from 'zustand';
import { useAnswer } from '@/core/query';
import { getDebatesFaleCom, requestListDebates } from '../debates/operations';
import type { EngagementSession } from '../session';
import { type Digest, digestOf } from '../talk/digest';
import { lineOfDebate, lineOfTalk, orderAttendanceList } from './lines';

/**
 * Stands in when there is no session. Its request is already answered, so that loading then
 * depends on the debates alone.
 */
const noDigest = create<Digest>(() => ({ attendance: [], typing: {}, indicators: [], request: 'answered' }));

/** The conversations of one tab, from both chats. If one of them doesn't answer, the other's are still shown. */
export function useAttendances(session: EngagementSession | undefined, isClosed: boolean) {
  const types = useAnswer(getDebatesFaleCom, { codigoTipoPesquisa: 'T' });
  const debates = useAnswer(requestListDebates);
  // The store is chosen first and called once, so the number of hooks is the same with and without
  // a session, as React requires.
  const { attendance, typing, indicators, request } = (session ? digestOf(session) : noDigest)();

  function askDigest() {
    if (!session) return;
    if (!session.connected) session.connect();
    digestOf(session).requestDigestAttendances(isClosed);
  }
  useEffect(askDigest, [session, isClosed]);

  const lines = [
    ...(debates.data ?? []).map(lineOfDebate),
    ...attendance.map((entry) => lineOfTalk(entry, indicators, typing[entry.protocolNumber])),
  ].filter((line) => line.isClosed === isClosed);

  return {
    types,
    lines: orderAttendanceList(lines),
    isLoading: debates.isLoading || request === undefined || request === 'waiting',
    isIncomplete: debates.error !== null || request === 'unanswered',
    failure: debates.error,
    // The promise covers the two queries. The digest is asked for without waiting, and its
    // progress shows through isLoading.
    reload() {
      askDigest();
      return Promise.all([debates.refetch(), types.refetch()]);
    },
  };
}

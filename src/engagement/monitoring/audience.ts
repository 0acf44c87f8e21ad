import { readRecord } from '@/core/publisher';
import { type EngagementSession, EXTRACTOR_PARAMS } from '../session';
import { applyPilotRules, checkVersion, type Pilot } from './compare';

/** The service can limit its monitoring to a pilot group, and to recent versions of the app. */
export function isMonitored(session: EngagementSession): boolean {
  const oldest = session.parameter(EXTRACTOR_PARAMS.MINIMUM_APP_VERSION);
  if (oldest && checkVersion(String(oldest), session.params.appVersion, '>')) return false;
  return applyPilotRules(session, readRecord<Pilot>(session.parameter(EXTRACTOR_PARAMS.MIRVO_PILOT)));
}

import { resumable } from '@/journeys/task/resumable';
import type { OpeningClient } from './client';

/** What the bank has accepted of a request's unfinished task. It lies under the phone, because an applicant has no login yet. */
export const acceptedOf = ({ protocol }: OpeningClient) => resumable(`opening ${protocol}`, 'device');

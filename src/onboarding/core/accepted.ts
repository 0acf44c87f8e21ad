import { resumable } from '@/journeys/task/resumable';
import type { OpeningClient } from './client';

/**
 * The parts of an unfinished task that the bank has already accepted. They are stored for the phone, because applicants aren't
 * logged in.
 */
export const acceptedOf = ({ protocol }: OpeningClient) => resumable(`opening ${protocol}`, 'device');

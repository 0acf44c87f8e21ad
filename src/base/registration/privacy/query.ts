/*
 * Pairs the list of requests with its query key.
 */
import { findRequests } from './operations';

export const privacyRequests = { queryKey: ['privacy requests'], queryFn: () => findRequests() };

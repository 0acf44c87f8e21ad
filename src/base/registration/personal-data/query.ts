/*
 * Pairs the request for personal data with its cache key.
 */
import { findPersonalData } from './operations';

export const personalData = { queryKey: ['personal data'], queryFn: () => findPersonalData() };

/*
 * Defines the mark that the first screen asks before showing its tutorial.
 */
import { defineMark } from '@/journeys/task/mark';

export const introduced = defineMark('RURAL_NOTES_FS', 'INTRODUCTION', 'true');

/*
 * Defines the mark that DdaTutorial sets on the way out.
 */
import { defineMark } from '@/journeys/task/mark';

export const tutorialMark = defineMark('DDA', 'TUTORIAL', 'true');

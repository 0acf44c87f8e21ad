/*
 * Small helpers that fit counts and long texts into the screens' wording.
 */
import { countOf } from '@/core/text';
/** "1 boleto", "3 boletos". */
export const countSlips = (count: number) => countOf(count, 'boleto');

/**
 * The ellipsis counts towards the limit, hence `limit - 1`. With limit 8, "Boleto de luz" is cut
 * to "Boleto ", loses the space and becomes "Boleto…".
 */
export const limitText = (text: string, limit: number) => (text.length > limit ? `${text.slice(0, limit - 1).trimEnd()}…` : text);

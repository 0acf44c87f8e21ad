import { countOf } from '@/core/text';
import { getReadableNumberAccessibilityLabel } from '../../accessibility';
import { createTranslationGettersByNamespace } from '../../translations';

export const MAX_RATING = 5;

export const RATING_KIND = { NUMBER: 'number', STAR: 'star', HEART: 'heart', LIKE: 'like' } as const;
export type RatingKind = (typeof RATING_KIND)[keyof typeof RATING_KIND];

/** Colour of the chosen options. */
export const RATING_TYPE = { DEFAULT: 'default', PRIMARY: 'primary', SECONDARY: 'secondary' } as const;
export type RatingType = (typeof RATING_TYPE)[keyof typeof RATING_TYPE];

/** Names for pairs of words below the thumbs. Without one of them, the thumbs have no text. */
export const RATING_LABEL_OF_LIKE = {
  GOOD_OR_BAD: 'goodOrBad',
  LIKED_OR_NOT_LIKE: 'likedOrNotLike',
  LIKE_OR_UNLIKE: 'likeOrUnlike',
} as const;

/** The word for a thumb: 1 is up, anything else is down. */
export function likeLabel(value: number, words?: string) {
  const { good_or_bad, like_or_unlike, liked_or_notliked } = createTranslationGettersByNamespace('Rating').a11y.like_label;
  const isUp = value === 1;
  if (words === RATING_LABEL_OF_LIKE.LIKED_OR_NOT_LIKE) return isUp ? like_or_unlike.like : like_or_unlike.unlike;
  if (words === RATING_LABEL_OF_LIKE.LIKE_OR_UNLIKE) return isUp ? liked_or_notliked.liked : liked_or_notliked.notliked;
  return isUp ? good_or_bad.good : good_or_bad.bad;
}

/** What a screen reader says for one option. */
export function optionLabel(value: number, kind: RatingKind, words?: string) {
  if (kind === 'like') return likeLabel(value, words);
  const unit = createTranslationGettersByNamespace('Rating').a11y.kind[kind];
  return countOf(value, unit.singular, unit.plural);
}

/** What a screen reader says for the whole rating. */
export function ratingLabel(value: number, kind: RatingKind, words?: string) {
  const { note, intermediate_text, kind: units } = createTranslationGettersByNamespace('Rating').a11y;
  if (kind === 'like') return `${note} ${likeLabel(value, words)}`;
  return `${note} ${getReadableNumberAccessibilityLabel(value)} ${intermediate_text} ${MAX_RATING} ${units[kind].plural}`;
}

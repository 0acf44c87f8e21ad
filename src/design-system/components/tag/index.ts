export { Tag, type TagPropsType, TagStyles, type TagStylesType } from './Tag';
export { TextChip, type TextChipPropsType, TextChipStyles, type TextChipStylesType } from './TextChip';

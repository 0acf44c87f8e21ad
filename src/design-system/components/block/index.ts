export {
  CaptionBlock,
  CaptionedTitle,
  MessageBox,
  ParagraphBlock,
  SecondaryButtonBlock,
  SectionTitle,
  SoftDivider,
  SuccessIconBlock,
} from './blocks';

export {
  CaptionBlock,
  CaptionedTitle,
  LinkBlock,
  MessageBox,
  ParagraphBlock,
  SecondaryButtonBlock,
  SectionTitle,
  SoftDivider,
  SuccessIconBlock,
} from './blocks';

export { Caption, type CaptionPropsType, CaptionStyles, type CaptionStylesType } from './Caption';
export { InputText, type InputTextPropsType, InputTextStyles, type InputTextStylesType } from './InputText';
export { Label, type LabelPropsType, LabelStyles, type LabelStylesType } from './Label';
export { Paragraph, type ParagraphPropsType, ParagraphStyles, type ParagraphStylesType } from './Paragraph';
export { SectionHeading, type SectionHeadingPropsType } from './SectionHeading';
export { Title, type TitlePropsType, TitleStyles, type TitleStylesType } from './Title';
export type { TextProps } from './text-props';

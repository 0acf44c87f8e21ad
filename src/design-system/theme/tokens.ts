import { hexToRgba } from './hexToRgba';

/** The colours that differ between themes. Everything else is the same for all customers. */
interface ThemeColours {
  /** Large areas in the bank's colour, such as the login and the balance. */
  brand: string;
  brandDeep: string;
  /** Everything that can be pressed: buttons, links and icons. */
  action: string;
  softAction: string;
  /** The logo, avatars, and elements that need attention. */
  accent: string;
  softAccent: string;
}

const text = '#10282F';
const softText = '#576B71';
const line = '#E3E9E8';
const background = '#F4F7F6';
const white = '#FFFFFF';
const good = '#14714A';
const bad = '#B23525';
const attention = '#8A5400';

function createTokens({ brand, brandDeep, action, softAction, accent, softAccent }: ThemeColours) {
  return {
    SizeSpaceNone: 0,
    SizeSpaceTiny: 2,
    SizeSpaceXsmall: 4,
    SizeSpaceSmall: 8,
    SizeSpaceSemiregular: 12,
    SizeSpaceRegular: 16,
    SizeSpaceLarge: 24,
    SizeSpaceXlarge: 32,
    SizeSpaceXxlarge: 40,
    SizeSpaceHuge: 48,
    SizeSpaceDisplay: 64,

    SizeXsmall: 20,
    SizeLarge: 44,
    SizeXlarge: 48,
    SizeXxlarge: 64,
    WidthBlocked: '100%' as const,

    SizeIconSmall: 16,
    SizeIconRegular: 24,
    SizeIconLarge: 32,

    SizeBorderRadiusRegular: 14,
    SizeBorderRadiusLarge: 20,
    SizeBorderRadiusPill: 999,
    SizeBorderWidthRegular: 1,
    SizeBorderWidthLarge: 2,
    SizeBorderWidthXlarge: 4,

    TextstyleParagraphRegularSizeMobile: 16,
    TextstyleParagraphLargeSizeMobile: 18,
    TextstyleCaptionSmallSizeMobile: 12,
    TextstyleCaptionSmallStyleMobile: 'normal' as const,
    TextstyleCaptionRegularLetterspaceMobile: 0,

    /** The screen's background. Cards, fields and sheets are white. */
    ColorBackgroundDefault: background,
    ColorBackgroundPressed: '#E6EDEC',
    ColorBackgroundHover: '#EEF3F2',
    /** Stands for a text or a picture that is still loading. */
    ColorBackgroundLoading: '#E1E8E7',
    ColorBackgroundNeutralDefault: white,
    ColorBackgroundNeutralDisabled: '#EDF1F0',
    ColorBackgroundHighlightDefault: brand,
    ColorBackgroundHighlightHard: brandDeep,
    ColorBackgroundHighlightSoft: softAction,
    ColorBackgroundCriticalSoft: '#FBE9E6',
    ColorBackgroundEmphasisSoft: softAccent,
    ColorBackgroundEmphasisDefault: accent,
    ColorBackgroundSuccessSoft: '#E3F4EB',

    /** Dividers. Fields and options have the primary colour as outline. */
    ColorBorderDefault: line,
    ColorBorderSoft: '#EDF1F0',
    ColorBorderDisabled: line,
    ColorBorderPrimary: '#80959A',
    ColorBorderSelected: action,

    ColorButtonPrimaryDefault: action,

    ColorTextDefault: text,
    ColorTextSoft: softText,
    ColorTextDisabled: '#8C9B9F',
    ColorTextCritical: bad,
    ColorTextHighlight: action,
    ColorTextOnHighlight: white,
    ColorTextSelected: action,

    ColorIconSoft: softText,
    ColorIconDisabled: '#A9B5B8',
    ColorIconHighlight: action,
    ColorIconOnHighlight: white,
    ColorIconSelected: action,
    ColorIconCritical: bad,
    ColorIconWarning: attention,
    ColorIconSuccess: good,

    ColorLinkDefault: action,
    ColorLinkPressed: brandDeep,
    ColorLinkOnHighlight: white,
    ColorLinkOnHighlightSelected: accent,

    ColorFinancialFood: '#B4540A',
    ColorFinancialHome: '#2F6FB0',
    ColorFinancialTransportation: '#6B5BB5',
    ColorFinancialHealth: '#B23A5E',
    ColorFinancialEducation: '#1F7A8C',
    ColorFinancialEntertainment: '#9A3FA0',
    ColorFinancialPersonal: '#3E7D3A',
    ColorFinancialTax: '#7A5A3A',
    ColorFinancialOthers: softText,
    ColorFinancialValuePositive: good,
    ColorFinancialValueNegative: bad,

    ColorSpecificBackdrop: 'rgba(6, 28, 34, 0.56)',
    ColorSpecificOverlay: '#BECBCA',
    ColorSpecificBrandFocus: brand,

    ShadowmobLevel01Color: text,
    ShadowmobLevel01Opactiy: 0.1,
    ShadowmobLevel01Radius: 16,
    ShadowmobLevel01OffsetWidth: 0,
    ShadowmobLevel01OffsetHeight: 4,
    ShadowmobLevel01Elevation: 4,
    ShadowmobLevel02Color: text,
    ShadowmobLevel02Opactiy: 0.16,
    ShadowmobLevel02Radius: 28,
    ShadowmobLevel02OffsetWidth: 0,
    ShadowmobLevel02OffsetHeight: 8,
    ShadowmobLevel02Elevation: 8,
  };
}

/** Sizes and colours of a theme, by name. Components must not use any others. */
export type Tokens = ReturnType<typeof createTokens>;

export const VedaduTheme = {
  ...createTokens({
    brand: '#0B4A55',
    brandDeep: '#08333C',
    action: '#0E6B78',
    softAction: '#E2F0F0',
    accent: '#FFB938',
    softAccent: '#FFF3DA',
  }),
  hexToRgba,
};

export const VelmarTheme = createTokens({
  brand: '#2A2F55',
  brandDeep: '#1B1F3B',
  action: '#454E9E',
  softAction: '#E7E9F6',
  accent: '#E7A07A',
  softAccent: '#FBEDE5',
});

export const PrivateTheme = createTokens({
  brand: '#26231F',
  brandDeep: '#161412',
  action: '#7A5E2A',
  softAction: '#F0EBE0',
  accent: '#D2B06E',
  softAccent: '#F7F0DF',
});

/** For styles that don't follow the theme. */
export const defaultTokens: Tokens = VedaduTheme;
export const ThemeQuilven = defaultTokens;

export const colors: Record<string, string> = { white, black: '#000000', transparent: 'transparent' };

/*
 * Shows one banner picture as a single pressable element for screen readers, with an optional tag
 * laid over its upper left corner. The picture fills the available width and gets its height from
 * the proportion, so 328 wide gives 120 high by default.
 */
import { Tag } from '@/design-system/components/tag/Tag';
import { PressArea } from '@/design-system/press/PressArea';
import { useTokens } from '@/design-system/theme';
import { KovImage } from '@/ui-kit/picture/KovImage';

interface Props {
  /** Describes the picture for screen readers. */
  label: string;
  hint?: string;
  uri: string;
  /** A short text above the picture. */
  tag?: string;
  /**
   * Must change whenever the picture does. `BannerRow` builds it from the address and the expiry
   * date.
   */
  cacheKey?: string;
  /** Width divided by height. By default that of the bank's standard pictures. */
  proportion?: number;
  onPress?(): void;
}

export function BannerPicture({ label, hint, uri, tag, cacheKey, proportion = 328 / 120, onPress }: Props) {
  const { SizeBorderRadiusLarge, ColorBackgroundPressed } = useTokens();
  return (
    <PressArea
      accessible
      accessibilityLabel={label}
      accessibilityHint={hint}
      feedback="opacity"
      debounceTime={500}
      onPress={onPress}
    >
      <KovImage
        source={{ uri }}
        cacheKey={cacheKey}
        style={{
          width: '100%',
          aspectRatio: proportion,
          borderRadius: SizeBorderRadiusLarge,
          backgroundColor: ColorBackgroundPressed,
        }}
      />
      {tag ? <Tag light type="highlight" label={tag} style={above} /> : null}
    </PressArea>
  );
}

/**
 * Declared after the component, which works because it is only read when the component renders.
 */
const above = { position: 'absolute', top: 12, left: 12 } as const;

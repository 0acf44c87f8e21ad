/*
 * Draws five stars as a radio group and reports a newly chosen number. It keeps no state, so a
 * press becomes visible only when the caller passes the new number back.
 */
import { View } from 'react-native';
import { countOf } from '@/core/text';
import { PressArea } from '@/design-system/press/PressArea';
import { KovIcon } from '@/ui-kit/basics/KovIcon';
import { KovColors } from '@/ui-kit/theme/KovColors';

interface Props {
  starCount: number;
  /** Called when the number changes. */
  onChoose(stars: number): void;
}

const STARS = [1, 2, 3, 4, 5];

/**
 * With 3 stars, the first three are yellow but only the third is checked, as a radio group has one
 * choice. Pressing the third again calls nothing, so callers can reset what depends on the number.
 */
export const StarRating = ({ starCount, onChoose }: Props) => (
  <View
    role="radiogroup"
    accessibilityLabel="Sua nota"
    style={{
      flexDirection: 'row',
      justifyContent: 'center',
      gap: 10,
      padding: 16,
      borderRadius: 20,
      backgroundColor: KovColors.KovBlue,
    }}
  >
    {STARS.map((star) => (
      <PressArea
        key={star}
        feedback="opacity"
        accessibilityRole="radio"
        accessibilityLabel={countOf(star, 'estrela')}
        accessibilityState={{ checked: star === starCount }}
        onPress={() => star !== starCount && onChoose(star)}
        style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
      >
        <KovIcon name="star-full" size={36} customColor={star <= starCount ? KovColors.Yellow : KovColors.White} />
      </PressArea>
    ))}
  </View>
);

import type { Box } from '@/design-system/box';
import { Tooltip } from '@/design-system/components/overlay/Tooltip';
import { KovIcon } from '../basics/KovIcon';

export interface InfoTooltipProps extends Box {
  text: string;
  /** Duration of the closing animation, in milliseconds. */
  opacityChangeDuration?: number;
}

/** An information icon that shows an explanation. */
export const InfoTooltip = ({ text, opacityChangeDuration, ...props }: InfoTooltipProps) => (
  <Tooltip
    accessibilityLabel="Saiba mais"
    {...props}
    text={text}
    zoomOutTime={opacityChangeDuration || 200}
    style={[{ padding: 10, margin: -10 }, props.style]}
  >
    <KovIcon name="interface-information" />
  </Tooltip>
);

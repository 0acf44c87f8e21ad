/*
 * Places a template's content between a navigation bar and an optional footer. Both bars are built
 * from the parameters of the current screen, and their presses become actions for the performer or
 * a step back in the navigation. The content itself comes from the template as children.
 */
import type { ComponentProps, ReactNode } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { useBack } from '@/journeys/flow/useBack';
import { useParameters, usePerformer } from '../actions/screen';
import type { Line } from '../description/configuration';
import { asText, recordsOf } from '../description/reading';
import { Footer } from './Footer';
import { shouldShowFooter } from './footer-params';
import { ScreenHead } from './ScreenHead';

export interface FrameProps {
  /** The content scrolls by itself and has to draw the `ScreenHead`. */
  isList?: boolean;
  /** Replaces the lines of the description's footer. */
  footerLines?: Line[];
  style?: ComponentProps<typeof ScreenContainer>['style'];
  children: ReactNode;
}

/** The frame of all templates of both kits: header, title and footer. All fields and buttons share one form. */
export function Frame({ isList, footerLines, style, children }: FrameProps) {
  const { footerParams } = useParameters();
  // For a list, scrolling, both paddings and the title are switched off together; otherwise one
  // scrolling area would lie inside another and the title would appear twice.
  return (
    <ScreenContainer
      header={<Navbar />}
      footer={shouldShowFooter(footerParams) && <Footer params={footerParams} lines={footerLines} />}
      scrollable={!isList}
      withoutHorizontalPadding={isList}
      withoutVerticalPadding={isList}
      style={style}
    >
      {!isList && <ScreenHead />}
      {children}
    </ScreenContainer>
  );
}

function Navbar() {
  const performer = usePerformer();
  // A missing canGoBack means that going back is possible. The default doesn't replace null, which
  // therefore counts as false.
  const { title, canGoBack = true, rightButtons } = useParameters().headerParams ?? {};
  const close = () => void performer.executeAction({ name: 'reset' });
  const goBack = canGoBack ? () => performer.getNavigation().goBack() : close;
  // The device's way back does the same as the bar: one step back, or the reset if the screen
  // can't be left that way.
  useBack(goBack);

  // The first button decides for all: if it has no action, none is shown.
  const buttons = recordsOf(rightButtons?.[0]?.action ? rightButtons : []);
  return (
    <NavbarHeader
      title={asText(title)}
      isPersonal // the bank may write anything into it
      showCloseButtonOnly={!canGoBack}
      onClose={canGoBack ? undefined : close}
      rightIconButtons={buttons.map(({ icon, badgeProps = null, accessibilityLabel, action }) => ({
        iconProps: { name: bankIcon(icon, 'ui-more-horiz'), badgeProps },
        accessibilityLabel: asText(accessibilityLabel) ?? icon,
        overflowMenuLabel: asText(accessibilityLabel) ?? '',
        onPress: () => void performer.executeAction(action),
      }))}
    />
  );
}

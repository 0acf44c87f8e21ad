/*
 * Renders a list of sections whose headers can be tapped, with the content of the open ones below
 * them. The component has no state: a tap goes out through `onChange`, and nothing moves until the
 * parent passes a new `activeSections`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { PressArea } from '@/design-system/press/PressArea';

export interface AccordionSection {
  title?: string;
  content?: any;
  nameIcon?: string;
  [more: string]: any;
}

export interface KovAccordionProps extends Box {
  sections: AccordionSection[];
  /** Indexes of the open sections. */
  activeSections: number[];
  /**
   * Receives the complete list of open indexes, not just the one that was tapped.
   */
  onChange(open: number[]): void;
  underlayColor?: string;
  renderHeader(section: any, index: number, isActive: boolean): ReactNode;
  renderContent(section: any, index: number, isActive: boolean): ReactNode;
}

/** Always shows the sections in `activeSections`. A tap only reports which ones should be open. */
export function KovAccordion(props: KovAccordionProps) {
  const { sections, activeSections, onChange, underlayColor, renderHeader, renderContent, style } = props;
  return (
    <View {...a11y(props)} style={style}>
      {sections.map((section, index) => {
        const isActive = activeSections.includes(index);
        // The list that a tap on this header would report, built as a new array. With [0, 2] open,
        // tapping 2 reports [0] and tapping 1 reports [0, 2, 1], so the order is that of opening
        // and not sorted.
        const open = isActive ? activeSections.filter((other) => other !== index) : [...activeSections, index];
        return (
          <View key={index}>
            <PressArea underlayColor={underlayColor} accessibilityState={{ expanded: isActive }} onPress={() => onChange(open)}>
              {renderHeader(section, index, isActive)}
            </PressArea>
            {isActive && renderContent(section, index, isActive)}
          </View>
        );
      })}
    </View>
  );
}

/*
 * Bundles a white, full-height container with the kit's scroll view and view, so that a simple
 * screen needs a single import.
 */
import type { ReactNode } from 'react';
import { KovContainer } from '@/ui-kit/basics/KovContainer';
import { KovScrollView } from '@/ui-kit/basics/KovScrollView';
import { KovView } from '@/ui-kit/basics/KovView';
import { KovColors } from '@/ui-kit/theme/KovColors';

/**
 * The safe area template is fixed here, so callers pass nothing but children.
 */
const Container = ({ children }: { children: ReactNode }) => (
  <KovContainer
    safebarTemplate={KovContainer.SAFE_AREA_TEMPLATE.TEMPLATE_SUCCESS_BUTTON_SCREEN}
    style={{ flex: 1, flexDirection: 'column', backgroundColor: KovColors.White }}
  >
    {children}
  </KovContainer>
);

/** Components for a simple white screen. */
export const SceneBase = { Container, Scroll: KovScrollView, View: KovView };

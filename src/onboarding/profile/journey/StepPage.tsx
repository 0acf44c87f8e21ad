/*
 * Gives steps the guided page with `PROGRESS_IS_KEPT` as `exit`, unless they pass their own.
 */
import type { ScreenProps } from '@/core/navigation';
import { GuidedPage, type PageProps, PROGRESS_IS_KEPT } from '../../guided/GuidedPage';

export type StepProps = ScreenProps;

export const StepPage = (page: PageProps) => <GuidedPage exit={PROGRESS_IS_KEPT} {...page} />;

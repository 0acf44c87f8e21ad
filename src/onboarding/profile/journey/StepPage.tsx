import type { Navigation } from '@/core/navigation';
import { GuidedPage, type PageProps, PROGRESS_IS_KEPT } from '../../guided/GuidedPage';

export interface StepProps {
  navigation: Navigation;
  route: { name: string };
}

export const StepPage = (page: PageProps) => <GuidedPage exit={PROGRESS_IS_KEPT} {...page} />;

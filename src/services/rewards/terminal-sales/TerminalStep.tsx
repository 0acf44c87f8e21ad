/*
 * Gives the steps of the order a common heading and progress.
 */
import type { ReactNode } from 'react';
import { StepPage, type StepPageProps } from '@/journeys/pages/StepPage';
import { STEPS } from './flow';

interface Props extends Pick<StepPageProps, 'title' | 'text' | 'onSubmit' | 'footer'> {
  /**
   * Counts from 1 to STEPS, unlike the flow's own index. Page 4 of 5 gives 80 percent and "PASSO 4
   * DE 5".
   */
  toPage: number;
  children: ReactNode;
}

export const TerminalStep = ({ toPage, ...props }: Props) => (
  <StepPage heading="Maquininha Ternio" progress={(toPage / STEPS) * 100} step={`PASSO ${toPage} DE ${STEPS}`} {...props} />
);

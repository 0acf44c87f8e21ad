import { CreditPage, type CreditPageProps } from '../../shared/CreditPage';
import { ConsortiumConstants } from '../constants';

interface Props extends Omit<CreditPageProps, 'heading' | 'progress' | 'step'> {
  /** Counted from one. */
  step: number;
}

/** The frame of a step towards a new quota. */
export const JoiningPage = ({ step, ...page }: Props) => (
  <CreditPage heading="Nova cota" progress={(100 * step) / ConsortiumConstants.MAXIMUM_STEPS} {...page} />
);

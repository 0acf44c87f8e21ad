import { CreditPage, type CreditPageProps } from '../../shared/CreditPage';
import { ConsortiumConstants } from '../constants';

interface Props extends Omit<CreditPageProps, 'heading' | 'progress' | 'step'> {
  /** Starts at one. */
  step: number;
}

/** Layout of the steps for joining a group. */
export const JoiningPage = ({ step, ...page }: Props) => (
  <CreditPage heading="Nova cota" progress={(100 * step) / ConsortiumConstants.MAXIMUM_STEPS} {...page} />
);

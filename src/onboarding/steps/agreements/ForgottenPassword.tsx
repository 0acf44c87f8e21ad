/*
 * Leads to the creation of a new password, which the customer can then sign with.
 */
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import type { OpeningTask } from '../../core/useTask';

export const ForgottenPassword = ({ task }: { task: OpeningTask }) => (
  <LinkNavigation label="Esqueci minha senha de 6 dígitos" onPress={() => task.navigate('PasswordCreationScreen')} />
);

import { openScreen } from '../flow/other-screens';
import { BrandButton } from './BrandButton';

/** People who can't log in may need the bank's phone numbers. */
export const HelpButton = () => (
  <BrandButton kind="text" label="Serviços e ajuda" onPress={() => openScreen('ContainerAppsScreen', { withBackButton: true })} />
);

import LoginContainer from '@/base/LoginContainer';
import { BUNDLES, defineBundle } from '@/core/bundles';

defineBundle({
  name: BUNDLES.LOGIN,
  // The start always needs its first screen, so this one is not loaded apart.
  scenes: { LoginContainer: { screen: LoginContainer } },
});

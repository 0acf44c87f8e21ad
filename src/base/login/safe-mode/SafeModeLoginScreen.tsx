import LoginContainer from '../screen/LoginContainer';

/** For a phone that starts the application in its safe mode. */
export default function SafeModeLoginScreen() {
  return <LoginContainer route={{ params: { safeMode: true } }} />;
}

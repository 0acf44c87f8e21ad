import { AlertResult, type AlertResultProps } from './AlertResult';

/** Ends an alert about a card. */
export default ({ navigation, route }: AlertResultProps) => <AlertResult navigation={navigation} route={route} />;

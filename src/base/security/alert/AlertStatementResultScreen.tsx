import { AlertItemRow } from './AlertItemRow';
import { AlertResult, type AlertResultProps } from './AlertResult';

/** Ends an alert about the account. */
export default ({ navigation, route }: AlertResultProps) => (
  <AlertResult navigation={navigation} route={route} worksWithoutTexts>
    <AlertItemRow item={route.params.alertItem} />
  </AlertResult>
);

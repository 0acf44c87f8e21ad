import { AttendanceHome, type HomeProps } from './AttendanceHome';

/**
 * For customers who aren't in the pilot of the newer chat. Customers without an account can still be invited to the newer chat,
 * and they find that conversation here too.
 */
export default function DebatesScreen(props: HomeProps) {
  return <AttendanceHome {...props} navigatePhone={() => props.navigation.navigate('Phones')} />;
}

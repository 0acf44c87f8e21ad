import { AttendanceHome, type HomeProps } from './AttendanceHome';

/** For customers outside the pilot of the newer chat. Who has no account may still be invited to it, and finds it again here. */
export default function DebatesScreen(props: HomeProps) {
  return <AttendanceHome {...props} navigatePhone={() => props.navigation.navigate('Phones')} />;
}

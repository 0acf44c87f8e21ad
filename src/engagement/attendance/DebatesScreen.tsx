import { AttendanceHome, type HomeProps } from './AttendanceHome';

/** For customers outside the pilot of the newer chat. */
export default function DebatesScreen(props: HomeProps) {
  return <AttendanceHome {...props} navigatePhone={() => props.navigation.navigate('Phones')} />;
}

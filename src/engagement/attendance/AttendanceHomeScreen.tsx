/*
 * Shows `AttendanceHome` and supplies its way to the phones. When called, `navigatePhone` takes
 * users for whom `isPJ` is true to `Phones`, and others to the `fale-com` journey.
 */
import { open } from '@/core/open';
import { journeyRecord } from '@/core/records';
import { KovUser } from '@/core/user';
import { AttendanceHome, type HomeProps } from './AttendanceHome';

export default function AttendanceHomeScreen(props: HomeProps) {
  function navigatePhone() {
    const journey = journeyRecord({ partnerName: 'rlc', serviceName: 'fale-com', entryPoint: 'welcome' });
    if (KovUser.isPJ()) props.navigation.navigate('Phones');
    else void open(journey, props.navigation);
  }
  return <AttendanceHome {...props} navigatePhone={navigatePhone} />;
}

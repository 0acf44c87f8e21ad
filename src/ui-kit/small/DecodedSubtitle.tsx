import { KovText } from '../basics/KovText';
import { KovView } from '../basics/KovView';

/** The line below a header. Texts from servers may contain HTML entities such as "&amp;". */
export const DecodedSubtitle = ({ title }: { title: string }) => (
  <KovView style={{ paddingHorizontal: 16, paddingTop: 8, paddingBottom: 10 }}>
    <KovText book extraRegular convertHtml style={{ lineHeight: 22 }}>
      {title}
    </KovText>
  </KovView>
);

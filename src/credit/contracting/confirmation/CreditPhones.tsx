/*
 * Lists the help phone numbers and dials the one that is tapped. Built-in numbers stand in until
 * the loaded ones are there, so the page has no loading or error state of its own.
 */
import { KovLinking } from '@/core/files';
import { useAnswer } from '@/core/query';
import { onlyDigits } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { defaultPhones, findHelpPhones } from '@/journeys/help/help-phones';
import { CardRows } from '@/journeys/pages/CardRows';
import { alertError } from '@/journeys/task/run';

/**
 * Punctuation is removed for the link: "(11) 5555-0100" becomes `tel:1155550100`. A device that
 * can't place calls makes the promise fail, which shows an alert.
 */
const call = (number: string) => void KovLinking.openURL(`tel:${onlyDigits(number)}`).catch(alertError);

export default function CreditPhones() {
  // The default applies whenever there is no data, so the customer can call even if the request
  // fails.
  const { data = defaultPhones } = useAnswer(findHelpPhones);
  return (
    <ScreenContainer header="Telefones">
      <CardRows>
        {data.map(({ title, subtitle, phoneNumber }) => (
          <NavigationLine
            chevron={false}
            key={title}
            label={title}
            description={`${phoneNumber}\n${subtitle}`}
            prefixIconProps={{ name: 'ui-phone' }}
            onPress={() => call(phoneNumber)}
          />
        ))}
      </CardRows>
    </ScreenContainer>
  );
}

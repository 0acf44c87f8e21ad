// biome-ignore-all lint/suspicious/noArrayIndexKey: what the server describes has no identifier but its place
import { useState } from 'react';
import { View } from 'react-native';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Rating } from '@/design-system/components/feedback/Rating';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Label } from '@/design-system/components/text/Label';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { createStyles, useStyles } from '@/design-system/theme';
import { useBindAction, usePerformer } from '../actions/screen';
import { ERROR_MESSAGE, type FooterParams, type Line, type Params } from '../description/configuration';
import { asText, isSafeName, recordsOf } from '../description/reading';
import { buttonsOf, isSticky, normaliseFooter, type ShownButton } from './footer-params';
import { useSendChosen, useSubmit } from './gathering';

/**
 * The rating that counts as a like; rate stores true for it and false for any other.
 */
const THUMB_UP = 1;

interface Props {
  params?: FooterParams;
  /**
   * Even an empty list replaces the description's lines, since only null or undefined falls back
   * to them.
   */
  lines?: Line[];
}

/**
 * Up to four buttons. Above them there may be a confirmation, a rating question, a total or some lines. If a refresh changes the
 * text of the confirmation, for example its price, the customer has to confirm it again.
 */
export const Footer = (props: Props) => (
  <ConfirmedFooter key={asText(normaliseFooter(props.params).confirmationCheckbox?.label)} {...props} />
);

/**
 * Holds all the state, so a new key from Footer resets the rating and the kept values along with
 * the confirmation.
 */
function ConfirmedFooter({ params, lines }: Props) {
  const styles = useStyles(FooterStyles);
  const performer = usePerformer();
  const bind = useBindAction();
  const submit = useSubmit();
  const sendChosen = useSendChosen();
  // 'missed' shows the error after a press without the required tick. Ticking leads to 'given',
  // and unticking to 'open', which shows no error until the next press.
  const [confirmation, setConfirmation] = useState<'open' | 'given' | 'missed'>('open');
  const [rating, setRating] = useState(0);
  // Answers given in the footer itself, by name. They go along with whichever button is pressed
  // later.
  const [additionalLocalParams, setLocalParams] = useState<Params>({});
  const footer = normaliseFooter(params);
  const { confirmationCheckbox: checkbox, feedbackLikeDislike: feedback } = footer;

  // Returns the new values because additionalLocalParams keeps the old ones until the next render,
  // and rate has to send them at once. Without a safe name nothing is added, but the current
  // values are still returned.
  function keep(name: unknown, value: unknown): Params {
    const all = isSafeName(name) ? { ...additionalLocalParams, [name]: value } : additionalLocalParams;
    setLocalParams(all);
    return all;
  }

  // An unticked box is kept as false, not removed, so once touched it is sent either way.
  function confirm(isChecked: boolean) {
    setConfirmation(isChecked ? 'given' : 'open');
    keep(checkbox?.name, isChecked);
  }

  // Sends the answer immediately if the action has params. Otherwise it is only kept for the next
  // button. The params are copied with the overlay loading style, so the description itself isn't
  // changed.
  function rate(thumb: number) {
    setRating(thumb);
    const values = keep(feedback?.name, thumb === THUMB_UP);
    const action = feedback?.action;
    if (action?.params)
      void performer.executeAction({ ...action, params: { ...action.params, loadingStyle: 'overlay' } }, { values });
  }

  /** If the result is false, the next press isn't ignored. */
  function press({ title, action, submitsForm, requiresConfirmation, isSigned }: ShownButton) {
    const entries = { values: additionalLocalParams, title, isSigned };
    // A button that requires confirmation is only held back if the description has a checkbox;
    // without one the customer would have nothing to tick.
    if (checkbox && requiresConfirmation && confirmation !== 'given') {
      setConfirmation('missed');
      return false;
    }
    // Both ways get the same entries, and their result goes back to the button.
    return submitsForm ? submit(action, entries) : sendChosen(action, entries);
  }

  // The sticky footer is drawn as one more line after the others: two lines and a sticky footer
  // make three. It stays even if the caller replaces the lines.
  const shownLines = [...recordsOf(lines ?? footer.multilineFooter?.lines), ...(isSticky(footer) ? [footer.stickyFooter] : [])];
  // Without an action there is nothing to open, and the link is left out.
  const openLink = bind(checkbox?.action);
  // The confirmation's CheckboxGroup gets no checkedIds, so its tick isn't controlled from here
  // and state changes have to come through onCheck.
  return (
    <>
      {shownLines.map((line, index) => (
        <View key={index} accessible style={styles.line}>
          <Paragraph soft style={styles.text}>
            {asText(line?.label)}
          </Paragraph>
          <Label>{asText(line?.value)}</Label>
        </View>
      ))}
      {checkbox ? (
        <View>
          <CheckboxGroup
            borderless
            options={[{ id: 'confirmation', label: asText(checkbox.label) ?? 'Li e aceito' }]}
            error={confirmation === 'missed' && ERROR_MESSAGE.ACCEPTANCE_REQUIRED}
            onCheck={(ids) => confirm(ids.size > 0)}
          />
          {openLink && <LinkNavigation size="small" label={asText(checkbox.linkLabel) ?? 'Saiba mais'} onPress={openLink} />}
        </View>
      ) : null}
      {feedback?.title ? (
        <View style={styles.line}>
          <Label>{feedback.title}</Label>
          <Rating kind="like" accessibilityLabel={asText(feedback.title)} ratingValue={rating} onChange={rate} />
        </View>
      ) : null}
      {buttonsOf(footer).map((button, index) => (
        <Button key={`${index} ${button.title}`} label={button.title} kind={button.kind} onPress={() => press(button)} />
      ))}
    </>
  );
}

/**
 * Long text shrinks and wraps instead of pushing its value out of the row.
 */
const FooterStyles = createStyles((tokens) => ({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: tokens.SizeSpaceRegular,
  },
  text: { flexShrink: 1 },
}));

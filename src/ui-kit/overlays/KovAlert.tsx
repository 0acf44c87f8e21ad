/*
 * Builds alerts and shows them as modals. The helpers on KovAlert turn their arguments into one
 * set of properties for show, which opens the modal a moment later unless the login has ended by
 * then. Alert draws the icon, texts and buttons, and closes the modal before it runs the action of
 * the pressed button. An error can change that action: if it means that the session has expired,
 * closing publishes ACCESS_EXPIRED instead of calling the caller's onClose.
 */
import type { ReactElement } from 'react';
import { ScrollView, View } from 'react-native';
import { ACCESS_EXPIRED, customerText, endSentences, LoginEnded, missingAccess } from '@/core/errors';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { currentLogin } from '@/core/user';
import type { Box } from '@/design-system/box';
import { NewsMark } from '@/design-system/components/icon/NewsMark';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovButton } from '../basics/KovButton';
import { KovText } from '../basics/KovText';
import { KovModal } from './KovModal';

export type AlertType =
  'INFO' | 'SUCCESS' | 'QUESTION' | 'ERROR' | 'DELETE' | 'LOCKED' | 'DESCRIPTION' | 'WARNING' | 'CUSTOM' | (string & {});

/** Null or false only closes the alert. */
type Action = (() => void) | null | false;

export interface KovAlertProps extends Box {
  text?: string;
  title?: string;
  type?: AlertType;
  /**
   * Has priority over the icon that belongs to the type.
   */
  icon?: string;
  hideIcon?: boolean;
  /**
   * In this component it only matters for LOCKED, where it stops the icon from being centred.
   */
  bigIcon?: boolean;
  /** With two labels, the first one cancels and the second one confirms. */
  buttonTexts?: string[];
  /** Replaces the standard buttons. These have to close the alert themselves. */
  customButtons?: ReactElement[];
  /** For a single button. It has priority over the next two. */
  onPressClose?: Action;
  onPressConfirm?: Action;
  onPressCancel?: Action;
}

/**
 * Types without an entry, such as LOCKED or DESCRIPTION, get "close-circle" unless the caller
 * names an icon.
 */
const icons: Record<string, string> = {
  INFO: 'interface-information',
  SUCCESS: 'check',
  QUESTION: 'interface-question-mark',
  ERROR: 'interface-alert-diamond',
  DELETE: 'bin',
  // Some warnings are actually good news, so they get a neutral icon.
  WARNING: 'interface-information',
};

const standardButtons: Record<string, string[]> = {
  QUESTION: ['CANCELAR', 'CONFIRMAR'],
  DELETE: ['CANCELAR', 'EXCLUIR'],
};

/**
 * An empty list counts as no labels. So [] with type DELETE gives CANCELAR and EXCLUIR, and with
 * ERROR it gives a single OK.
 */
const buttonsOf = ({ buttonTexts, type = '' }: KovAlertProps) =>
  buttonTexts?.length ? buttonTexts : (standardButtons[type] ?? ['OK']);

const DEFAULT_TITLE = 'Atenção';

/**
 * The spaces around the link text separate it from the words before and after it, since the three
 * parts are drawn without a gap.
 */
const abroad = { before: 'Se você está no exterior', link: ' toque aqui ', after: 'para orientações' };

const KovAlertStyles = createStyles((tokens) => ({
  alert: { flexShrink: 1, padding: tokens.SizeSpaceLarge, gap: tokens.SizeSpaceRegular },
  centred: { alignSelf: 'center' },
  texts: { flexGrow: 0, flexShrink: 1 },
  text: { marginTop: tokens.SizeSpaceSmall },
  // Buttons with long labels wrap, so that they are below each other, with the main one first as in sheets.
  buttons: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: tokens.SizeSpaceSmall, marginTop: tokens.SizeSpaceSmall },
  button: { flexGrow: 1, maxWidth: '100%', paddingHorizontal: 14 },
}));

function Alert(props: KovAlertProps) {
  // These defaults only replace undefined. Callers that may pass null or "" have to convert them
  // first, as the helpers do with orNothing.
  const { text, title = DEFAULT_TITLE, type = 'INFO', hideIcon, bigIcon, customButtons, children } = props;
  const { onPressConfirm, onPressCancel } = props;
  const styles = useStyles(KovAlertStyles);
  const isCritical = type === 'ERROR' || type === 'DELETE';
  const isLocked = type === 'LOCKED';
  const labels = buttonsOf(props);
  const news = isCritical ? 'failed' : type === 'SUCCESS' ? 'done' : 'notice';

  // Closes the alert first, so that an action which opens another modal doesn't have it closed
  // again straight away.
  function press(index: number) {
    KovModal.closeModal();
    // Uses || because false and null mean "no action" and must fall through to the next candidate.
    const single = props.onPressClose || onPressConfirm || onPressCancel;
    // With labels ['CANCELAR', 'CONFIRMAR'], index 0 runs onPressCancel and index 1 runs
    // onPressConfirm. With one label, the position says nothing, so the first action that is set
    // runs.
    const action = labels.length === 1 ? single : index === 0 ? onPressCancel : onPressConfirm;
    if (action) action();
  }

  return (
    <View style={[styles.alert, props.style]} testID={type === 'ERROR' ? 'error-alert' : undefined}>
      {!hideIcon && (
        <NewsMark name={props.icon || icons[type] || 'close-circle'} news={news} style={isLocked && !bigIcon && styles.centred} />
      )}
      <ScrollView keyboardShouldPersistTaps="handled" focusable style={styles.texts}>
        <KovText alertTitle textBreakStrategy="simple" accessibilityRole="header">
          {title}
        </KovText>
        <KovText alertText regular textBreakStrategy="simple" style={styles.text}>
          {text}
        </KovText>
        {isLocked && (
          <KovText style={styles.text}>
            {abroad.before}
            <KovText link accessibilityRole="link" onPress={onPressConfirm || undefined}>
              {abroad.link}
            </KovText>
            {abroad.after}
          </KovText>
        )}
      </ScrollView>
      {children}
      <View style={styles.buttons}>
        {customButtons?.length
          ? customButtons
          : labels.map((label, index) => {
              // The last label is the main one and a lone label counts as such, so a single OK is
              // drawn as primary.
              const confirms = index === labels.length - 1;
              return (
                <KovButton
                  key={index}
                  title={label}
                  primary={confirms && type !== 'DELETE'}
                  error={confirms && type === 'DELETE'}
                  secondary={!confirms}
                  style={styles.button}
                  onPress={() => press(index)}
                />
              );
            })}
      </View>
    </View>
  );
}

/** The alert opens a moment later. So if the caller closes a modal right afterwards, that doesn't close the alert. */
function show(props: KovAlertProps) {
  // Taken now and not inside the timer, so that the check below is about the login under which the
  // alert was requested.
  const login = currentLogin();
  setTimeout(() => {
    // A logout in the meantime drops the alert, so it doesn't appear over whatever comes after
    // that login.
    if (login.isOver) return;
    const { onPressCancel } = props;
    KovModal.showModal(<Alert {...props} />, {
      accessibilityLabel: `${props.title ?? DEFAULT_TITLE}. ${props.text}`,
      // A request to close that comes from outside the buttons counts as cancelling. It never
      // confirms, even if the only button would run onPressConfirm.
      customRequestClose() {
        KovModal.closeModal();
        if (onPressCancel) onPressCancel();
      },
    });
  });
}

/** If the session has expired, nothing else works before a new login. So closing the alert leads there, whoever shows it. */
const afterwards = (told: unknown, onClose?: Action): Action | undefined =>
  told instanceof Error && missingAccess(told) === 'login' ? () => EventBus.publish(ACCESS_EXPIRED) : onClose;

/** Treats null and "" as missing, so that the defaults apply. */
const orNothing = <T,>(value: T | null | undefined | '') => value || undefined;

export const KovAlert = Object.assign(Alert, {
  // With one button, onClose runs and onPressConfirm is only used if there is no onClose. With
  // two, the first runs onClose and the second onPressConfirm.
  alert(
    text: string | Error,
    type?: AlertType,
    title?: string,
    onClose?: Action,
    buttonTexts?: string[],
    onPressConfirm?: Action,
    bigIcon?: boolean,
    icon?: string,
    customButtons?: ReactElement[],
  ): void {
    // The login is already over, so there is nothing to tell. The caller's onClose isn't called
    // either.
    if (text instanceof LoginEnded) return;
    show({
      text: text instanceof Error ? endSentences(customerText(text)) : customerText(text),
      type: orNothing(type),
      title: orNothing(title),
      buttonTexts,
      bigIcon,
      icon,
      customButtons,
      onPressClose: afterwards(text, onClose),
      onPressCancel: afterwards(text, onClose),
      onPressConfirm,
    });
  },

  question(
    text: string,
    title?: string,
    onPressConfirm?: Action,
    onPressCancel?: Action,
    icon?: string,
    buttonTexts?: string[],
    bigIcon?: boolean,
  ): void {
    // Sets no onPressClose. So if the caller gives just one label, its button runs onPressConfirm,
    // or onPressCancel if that is missing.
    show({ text, title: orNothing(title), type: 'QUESTION', onPressConfirm, onPressCancel, icon, buttonTexts, bigIcon });
  },

  // DESCRIPTION has no standard labels, so this shows a single OK. It runs onPressConfirm if
  // given, otherwise onPressCancel.
  description(text: string, title?: string, onPressConfirm?: Action, onPressCancel?: Action): void {
    show({ text, title: orNothing(title), type: 'DESCRIPTION', onPressConfirm, onPressCancel });
  },

  // The type supplies the labels CANCELAR and EXCLUIR and draws the second button in the error
  // style.
  confirmDeletion(text: string, title?: string, onPressConfirm?: Action, onPressCancel?: Action): void {
    show({ text, title: orNothing(title), type: 'DELETE', onPressConfirm, onPressCancel });
  },

  error(error: unknown): void {
    if (error instanceof LoginEnded) return;
    // An error that yields no text for the customer gets the general message, so the alert is
    // never empty.
    const text = endSentences(customerText(error)) || 'Não foi possível concluir. Tente novamente.';
    // Both actions are set, because the button uses onPressClose while a request to close from
    // outside uses onPressCancel.
    show({ text, type: 'ERROR', onPressClose: afterwards(error), onPressCancel: afterwards(error) });
  },
});

export const KovErrorHandler = { errorMessage: (error: { message: string }): void => KovAlert.error(error) };

/** Alerts of the security screens. */
export const SecurityFlowAlert = {
  // The empty list of labels leads to the standard OK button, and the null actions mean that it
  // only closes the alert.
  alert: (title: string, message: string): void =>
    KovAlert.alert(message, 'ERROR', title, null, [], null, true, 'interface-alert-diamond'),
  // The icon is passed explicitly, because WARNING alone would get the neutral information icon.
  warning: (title: string, message: string): void =>
    KovAlert.alert(message, 'WARNING', title, null, [], null, true, 'interface-alert-diamond'),
};

/** Enables alerts through the event bus. Called once, when the application starts. */
export function Initializer() {
  // Subscribes 300 ms after the call. The function itself is given to the bus as the subscriber,
  // where a sheet would give an object of its own.
  setTimeout(() => {
    EventBus.subscribe(LIRRA_CONSTANTS.SHOW_ALERT, Initializer, ({ message, type, title }) =>
      KovAlert.alert(message, type, title),
    );
  }, 300);
}

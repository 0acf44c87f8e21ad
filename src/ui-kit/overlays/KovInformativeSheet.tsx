import { KovText } from '../basics/KovText';
import { KovSimpleItem, type SimpleItemProps } from '../row/KovSimpleItem';
import { SheetFrame } from './SheetFrame';
import type { SheetBody } from './sheet-body';

export interface InfoBody extends SheetBody {
  /** By default the primary button only closes the sheet. */
  onPressOk?(): void;
  code?: string;
  iconAlignment?: 'flex-start' | 'center';
  /** Close the sheet before a button's action runs. */
  dismissOnButtonPress?: boolean;
  /** An additional row below the description. */
  simpleItemInfo?: SimpleItemProps;
  primaryButtonAccessibility?: string;
  secondaryButtonAccessibility?: string;
}

/** Informs the customer, with up to two buttons. */
export function KovInformativeSheet(body: InfoBody) {
  const { title, lead, description, code, simpleItemInfo, is35Style, dismissBottomSheet } = body;
  const icon = body.icon || (body.theme === 'error' ? 'ic-close-circle-solid' : '');
  // Without a header, the texts have to leave space for the close button.
  const marginRight = icon || lead || title ? 0 : 30;

  const press = (act?: () => void) => () => {
    if (!act || body.dismissOnButtonPress) dismissBottomSheet?.();
    act?.();
  };
  const buttons = !is35Style && {
    primary: {
      title: body.primaryButtonTitle ?? body.buttonTitle ?? 'OK',
      accessibilityLabel: body.primaryButtonAccessibility,
      onPress: press(body.onPressOk),
    },
    secondary: {
      title: body.secondaryButtonTitle,
      accessibilityLabel: body.secondaryButtonAccessibility,
      onPress: press(body.secondaryButtonOnPress),
    },
  };
  return (
    <SheetFrame
      kinds={['informative', 'informativeSecondary']}
      body={body}
      icon={icon}
      iconAlignment={body.iconAlignment}
      {...buttons}
    >
      <KovText regular regularText lightOpacity convertHtmlLinks textBreakStrategy="simple" style={{ marginRight }}>
        {description}
      </KovText>
      {code && !is35Style && (
        <KovText regular regularText style={{ marginRight: description ? 0 : marginRight, marginTop: 8 }}>
          {`Código: ${code}`}
        </KovText>
      )}
      {simpleItemInfo && !is35Style && (
        <KovSimpleItem info {...simpleItemInfo} style={[{ paddingHorizontal: 0 }, simpleItemInfo.style]} />
      )}
    </SheetFrame>
  );
}

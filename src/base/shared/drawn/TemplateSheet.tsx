import type { Navigation, NavigationRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { KovBottomSheet } from '@/ui-kit/overlays/KovBottomSheet';
import type { InfoBody } from '@/ui-kit/overlays/KovInformativeSheet';

interface SheetData extends Pick<InfoBody, 'title' | 'description' | 'icon' | 'primaryButtonTitle' | 'secondaryButtonTitle'> {
  id: string;
  template: 'alert' | 'error' | (string & {});
  /** Opened by the primary button. Without it, both buttons only close the sheet. */
  target?: NavigationRecord;
}

const themes: Record<string, string> = { alert: 'info', error: 'error' };

/** A sheet that is described by data. Draws nothing for an unknown template. */
function Component({ data, navigation }: { data: SheetData; navigation: Navigation }) {
  const { id, template, target, ...texts } = data;
  if (!Object.hasOwn(themes, template)) return null;
  return (
    <KovBottomSheet id={id}>
      <KovBottomSheet.Info
        {...texts}
        theme={themes[template]}
        dismissOnButtonPress
        onPressOk={() => target && void open(target, navigation)}
      />
    </KovBottomSheet>
  );
}

export const TemplateSheet = {
  Component,
  show: ({ id }: { id: string }): void => KovBottomSheet.show(id),
  hide: ({ id }: { id: string }): void => KovBottomSheet.hide(id),
};

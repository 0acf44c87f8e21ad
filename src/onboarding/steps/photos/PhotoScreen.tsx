/*
 * Runs the photo step for whichever document the route name selects in `SUBJECTS`. The loaded
 * options decide the document type, and that type decides the guidance and what is sent with the
 * pictures. Each change in the slots passes through `keep`, which stores the files and sends them
 * once every side is there. The files stay in state afterwards, so after a failure the button can
 * send them again without new photos.
 */
import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { KovColors } from '@/ui-kit';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { TaskScreen } from '../../core/TaskScreen';
import { TASKS } from '../../core/tasks';
import { type TaskProps, useTask } from '../../core/useTask';
import { Guidance } from './Guidance';
import { sendPictures } from './sendPictures';
import { type Side, SUBJECTS } from './subjects';

function slotOf({ id, label, before, word, after = '' }: Side) {
  const titleHTML = `${before} <strong><font color=${KovColors.KovYellow}>${word}</font></strong>${after}`;
  return { id, label, options: { showCutView: false, maximumDimension: 1000, titleHTML } };
}

/** Asks for the pictures of a document, which depends on the route. They are sent as soon as the last one has been taken. */
export default function PhotoScreen(props: TaskProps) {
  const task = useTask(props);
  const { title, text, sides, example, choice, mayBeSkipped, load, onOpen } = SUBJECTS[props.route.name ?? ''];
  const query = useAskedOnce(() => load(task.client));
  useErrorAlert(query.data?.failure);
  const [chosen, setChosen] = useState<string>();
  const [files, setFiles] = useState<DocumentFiles>({});

  const { options = [], selected } = query.data ?? {};
  // The applicant's pick comes before the bank's preselection: with 12 chosen and 16 preselected,
  // 12 is used. Subjects without a choice take the first option. It is undefined if nothing
  // matches, and then no slot may open.
  const option = choice ? options.find(({ id }) => id === (chosen ?? selected)) : options[0];
  // A single option that is already selected leaves nothing to choose, so the field is hidden.
  const isSettled = options.length === 1 && selected === options[0].id;
  const hasAll = (taken: DocumentFiles) => sides.every(({ id }) => taken[id]);

  // Either a handler or something falsy, so it serves both as the condition for the button and as
  // its action.
  const skip = mayBeSkipped && task.reopening(TASKS.SKIP_DOCUMENT.code);

  // Does nothing without a type or a front picture. The back may be missing, as some documents
  // have one side.
  function send({ front, back }: DocumentFiles) {
    if (option && front) void sendPictures(task, { ...option, front: front.base64, back: back?.base64 });
  }

  // Works with `taken` because `files` still holds the old value until the next render. Checking
  // `files` would miss the picture that has just been added.
  function keep(change: (files: DocumentFiles) => DocumentFiles) {
    const taken = change(files);
    setFiles(taken);
    if (hasAll(taken)) send(taken);
  }

  function choose(id: string) {
    // The earlier pictures show a different document.
    setFiles({});
    // An explicit choice overrides the preselected type from here on, and the guidance changes
    // with it.
    setChosen(id);
  }

  // Guards the opening of a slot. If a type is still needed, it explains that in an alert and
  // returns false; otherwise it runs the subject's own `onOpen` first.
  function mayOpen() {
    if (option) onOpen?.();
    else if (choice) KovAlert.alert(choice.missing.text, 'ERROR', choice.missing.title);
    return option !== undefined;
  }

  return (
    <TaskScreen
      task={task}
      title={title}
      text={text}
      footer={
        (hasAll(files) || skip) && (
          <>
            {hasAll(files) && <Button label="Enviar" onPress={() => send(files)} />}
            {skip && <Button label="Não tenho o comprovante agora" kind="transparent" onPress={skip} />}
          </>
        )
      }
    >
      <Loaded query={query}>
        {() => (
          <>
            {example && <Illustration illustration={example} size="small" style={{ alignSelf: 'center' }} />}
            {choice && !isSettled && (
              <SelectField
                label={choice.label}
                selectionLabel={choice.placeholder}
                optionsList={options}
                value={option?.id}
                onSelect={choose}
              />
            )}
            <DocumentSlots
              navigation={task.navigation}
              slots={sides.map(slotOf)}
              files={files}
              onChange={keep}
              mayOpen={mayOpen}
            />
            <Guidance title={option?.documentTitleOrientation} items={option?.guidance} />
          </>
        )}
      </Loaded>
    </TaskScreen>
  );
}

/*
 * Checks what customers see when an answer arrives without the `account` that the code reads a
 * name from. The tests enter a screen by its key in `screens`, and the fault strikes there while
 * drawing, while loading or after a press. Before each test the gateway gets an answer without
 * `account`, and the tests of recovery replace it midway. `Outdated` stands apart, because there
 * the bundle itself fails to load.
 */
import { screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { screensFor } from '@/core/bundles';
import { FAULT_MESSAGE, GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { kit } from '@/core/ports';
import { useAnswer } from '@/core/query';
import { gateway as at } from '@/core/request';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { press, see, seeScreen } from '../flow/testing';
import { enterScreen, prepareHome } from '../flow/testing-bundles';
import { run } from '../task/run';
import { answering, gateway, sandbox } from '../testing';
import { defineWidget, useWidgetData, WidgetPlace } from '../widget';
import { Loaded } from './Loaded';

// What customers read and can do if the bank leaves out a record that our code relies on.

interface Owned {
  account: { name: string };
}
const findOwner = at('teste').post<void, Owned>('v1/titular' as never);
const rename = at('teste').post<void, Owned>('v1/apelido' as never, { changes: true } as never);
/**
 * Reads the name inside the promise, so a missing `account` rejects the load instead of breaking
 * the drawing as in `Name`.
 */
const nameOfOwner = async () => (await findOwner()).account.name;

const Name = ({ data }: { data: Owned }) => <Text>{data.account.name}</Text>;
/**
 * `parts` is spread last, so `ReadWidget` can replace `load` and `view` and still keep the id and
 * title.
 */
const widget = (parts: object) => {
  const owner = defineWidget<any>({ id: 'owner', title: 'Titular', load: () => findOwner(), view: Name, ...parts });
  return ({ navigation }: ScreenProps) => <WidgetPlace widget={owner} query={useWidgetData(owner)} navigation={navigation} />;
};
const button = (onPress: () => unknown) => () => <Text onPress={() => void onPress()}>Ver titular</Text>;

/**
 * Draws without `Loaded`, so nothing within the screen handles the fault, and the expected text
 * speaks of the whole screen.
 */
function Whole(): ReactNode {
  const { data } = useAnswer(findOwner);
  return data && <Name data={data} />;
}

const screens = {
  Whole,
  Section: () => <Loaded query={useAnswer(findOwner)}>{({ account }) => <Text>{account.name}</Text>}</Loaded>,
  ReadSection: () => <Loaded query={useAnswer(nameOfOwner)}>{(name) => <Text>{name}</Text>}</Loaded>,
  Widget: widget({}),
  ReadWidget: widget({ load: nameOfOwner, view: ({ data }: { data: string }) => <Text>{data}</Text> }),
  Sheet: button(async () => {
    // This succeeds even without `account`. The fault only comes when the sheet draws `Name`,
    // outside of this handler's promise.
    const owner = await findOwner();
    openBottomSheet({ title: 'Titular', children: <Name data={owner} /> });
  }),
  Task: button(() => run(nameOfOwner)),
  TaskWithItsOwnPlace: button(() => run(nameOfOwner, ({ message }) => kit().KovAlert.alert(message))),
  Change: button(() => run(async () => (await rename()).account.name)),
};

const outdated = new KovError('Isto não abriu.', { subject: 'Atualize o Kov.' });

prepareHome(undefined, {
  ...Object.fromEntries(Object.entries(screens).map(([name, screen]) => [name, { screen: screen as () => ReactNode }])),
  ...screensFor('everybody', { Outdated: () => Promise.reject(outdated) }),
});
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // With status 200 the request itself succeeds, so what fails is the reading of `account`.
  gateway.at(findOwner, answering(200, { idade: 30 }));
  gateway.at(rename, answering(200, { idade: 30 }));
});

test.each([
  ['Whole', 'Esta tela não abriu'],
  ['Section', GENERAL_ERROR_MESSAGE],
  ['ReadSection', GENERAL_ERROR_MESSAGE],
  ['Widget', 'Não foi possível carregar'],
  ['ReadWidget', 'Não foi possível carregar'],
])('%s: customers can try again, which loads the answer anew, or leave', async (name, text) => {
  await enterScreen(() => sandbox.logIn('marina'), name);
  await see(text);
  // The new answer must be in place before the press. Drawing the old one again would fail again,
  // so 'Ana' proves a new request.
  gateway.at(findOwner, answering(200, { account: { name: 'Ana' } }));
  await press('Tentar de novo');
  await see('Ana');
  expect(screen.queryByText(text)).toBeNull();
});

// The pattern covers both "Tente de novo" in a text and "Tentar de novo" on a button.
test("if only an update brings a screen, customers read that, and aren't told to try again", async () => {
  await enterScreen(() => sandbox.logIn('marina'), 'Outdated');
  await see('Atualize o Kov.');
  expect(screen.queryByText(/Tent(e|ar) de novo/)).toBeNull();
});

test.each([
  ['Sheet', FAULT_MESSAGE],
  ['Task', GENERAL_ERROR_MESSAGE],
  ['TaskWithItsOwnPlace', GENERAL_ERROR_MESSAGE],
  // The bank has made the change.
  ['Change', /^Ainda não sabemos se deu certo/],
])('%s: customers are told, and are on the same screen as before', async (name, text) => {
  await enterScreen(() => sandbox.logIn('marina'), name);
  await press('Ver titular');
  await see(text);
  await press('OK');
  await seeScreen(name);
  // The second press shows that the first fault hasn't left the button or the message stuck.
  await press('Ver titular');
  await see(text);
});

/*
 * Runs the rich text field and the editor screen together in a real native stack, with the web
 * page inside the editor played by a test helper. A press on a field opens the screen, the helper
 * speaks as the page, and the tests then look at the script the page got, the summary and whether
 * the editor has closed. The first test follows saved text back to its field, and the second sends
 * messages that must be ignored.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { ToastHost } from '@/api/overlays/toast';
import { TolvanecLexicalEditor } from '@/blocks/components/rich-text-field';
import { defineScreen } from '@/frame/define-screen';
import { PluginLexicalScreen } from '@/runtime/plugin-lexical';
import { webPage } from '@/testing/web-page';
import { Txt } from '@/toolkit/views/text';

/**
 * The first field keeps its value in state as a form would. The second has a fixed value and no
 * handler, so an edit to it can live on only in its editor entry.
 */
function Fields() {
  const [value, setValue] = useState<string | null>(null);
  return (
    <>
      <TolvanecLexicalEditor value={value} onValueChange={({ detail }) => setValue(detail)} />
      <TolvanecLexicalEditor value="旧文">
        <Txt>编辑旧文</Txt>
      </TolvanecLexicalEditor>
    </>
  );
}

const Form = defineScreen()({
  navBar: null,
  workflowStoreOptionsFactory: () => ({ actions: {} }),
  createStyles: () => ({}),
  render: () => <Fields />,
});

const Stack = createNativeStackNavigator();

beforeEach(() => {
  render(
    <>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="form" component={Form} />
          <Stack.Screen name="plugin-lexical" component={PluginLexicalScreen} />
        </Stack.Navigator>
      </NavigationContainer>
      <ToastHost />
    </>,
  );
});

/**
 * The prop textZoom={100} serves as the mark of the mounted web page, so no match means that the
 * editor is closed.
 */
const isEditing = () => screen.UNSAFE_queryAllByProps({ textZoom: 100 }).length > 0;

async function edit(label: string) {
  fireEvent.press(screen.getByText(label));
  await waitFor(() => expect(isEditing()).toBe(true));
  return webPage();
}

test('what the editor saves reaches its field, and the next edit begins with it', async () => {
  const first = await edit('点击编辑');
  expect(first.address).toMatch(/\/sarn\/fapp\/ilexical\?scene=zovur&mode=edit$/);
  expect(first.script).toContain('{"value":""}');
  // The summary counts "paragraph" in either case, so this text makes two.
  first.say('valueChange', { value: '{"type":"paragraph"} {"type":"PARAGRAPH"}' });
  await screen.findByText('富文本已更新');
  await waitFor(() => expect(isEditing()).toBe(false));
  screen.getByText('富文本(2段)');

  const other = await edit('编辑旧文');
  expect(other.script).toContain('{"value":"旧文"}');
  other.say('valueChange', { value: '新文' });
  await waitFor(() => expect(isEditing()).toBe(false));
  screen.getByText('富文本(2段)');
  // The prop is still "旧文" here; the new text comes from the editor entry, which the field updates
  // even without a handler.
  expect((await edit('编辑旧文')).script).toContain('{"value":"新文"}');
});

const edited = 'json:{"type":"valueChange","payload":{"value":"x"}}';

// Each row spoils the good message in one respect: prefix, JSON, payload, type or, in the last
// row, the address it comes from.
test.each([
  ['hello'],
  ['json:{'],
  ['json:null'],
  ['json:[]'],
  ['json:{"type":"valueChange"}'],
  ['json:{"type":"valueChange","payload":{"value":{}}}'],
  [edited.replace('valueChange', 'other')],
  [edited.replace('json:', '')],
  [edited, 'https://elsewhere.example.com/'],
])('the editor does nothing on the message %s', async (...message: [text: string, url?: string]) => {
  const page = await edit('点击编辑');
  page.post(...message);
  expect(isEditing()).toBe(true);
  // The good message still closes the editor, which shows that the bad one was ignored by a page
  // that was listening.
  page.post(edited);
  expect(isEditing()).toBe(false);
});

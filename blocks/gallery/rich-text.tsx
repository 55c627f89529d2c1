/*
 * Gallery section for rich text and embedded web pages. The editor and the display beneath it
 * share one string, so an edit is rendered by the same component that also shows the fixed HTML
 * sample. The web view gets an address built here from the root URL and a picture.
 */
import { useState } from 'react';

import { buildUrl, qiniu } from '@/api/filters';
import { DisplayRichtext } from '@/api/richtext';
import { TolvanecLexicalEditor } from '@/blocks/components/rich-text-field';
import { TolvanecWebView } from '@/blocks/components/web-view';
import { asyncGetRootUrl } from '@/config/base';
import { usePage } from '@/frame/page-context';

import { Example, Group } from './group';

const html = '<p>这是<b>富文本</b>，<a href="https://example.com">链接</a>可以打开。</p>';

export function RichText() {
  const { pm } = usePage();
  // Takes the detail of each change event, and the display re-renders with it.
  const [value, setValue] = useState('');
  const viewer = buildUrl({
    url: `${asyncGetRootUrl()}/sarn/fapp/ionlyoffice`,
    params: { url: qiniu('samples/hall.png'), title: '会议室' },
  });
  return (
    <Group title="富文本和网页">
      <Example name="编辑">
        <TolvanecLexicalEditor value={value} onValueChange={({ detail }) => setValue(detail)} />
        <DisplayRichtext value={value} contentWidth={pm(280)} fontSize={pm(12)} />
      </Example>
      <Example name="HTML">
        <DisplayRichtext value={html} contentWidth={pm(280)} fontSize={pm(12)} />
      </Example>
      <Example name="网页">
        <TolvanecWebView src={viewer} style={{ height: pm(200) }} />
      </Example>
    </Group>
  );
}

/*
 * Gallery section with a short-video player fed by twelve generated items. The last action the
 * player reports is written out beneath it. One switch passes freeze to the player, and the other
 * makes the section undo actions, as a refusal by a server would.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { TolvanecShortVideo, type ShortVideoAction } from '@/blocks/components/short-video';
import { Switch } from '@/blocks/components/switch';
import { usePage } from '@/frame/page-context';
import type { ShortVideoFeedItem } from '@/records/short-video';
import { Txt } from '@/toolkit/views/text';

import { Example, Group } from './group';

const summaries = ['海边的傍晚', '第一次独自带队爬山，走了六个小时，下山时天已经黑了，好在大家都很开心', ''];

/**
 * The fields repeat at different intervals, so that neighbouring items differ in several ways. For
 * i = 4 the item has id 5, the long summary, an avatar, 'cover' and 'follow', and is liked but not
 * starred. The day in created runs from 10 to 21; more than 22 items would run past the 31st.
 */
const videos: ShortVideoFeedItem[] = Array.from({ length: 12 }, (_, i) => ({
  id: i + 1,
  uuid: '',
  video: `sample/videos/${i}.mp4`,
  summary: summaries[i % summaries.length]!,
  created: `2025-03-${10 + i}T18:20:00`,
  likes_count: 128 * i,
  stars_count: 7 * i,
  comments_count: 3 * i,
  siteuser_id__toone: {
    id: i,
    _hide_mobile_nickname: ['周明', '山里来的小雨', '138****0001'][i % 3]!,
    _display_avatar: i % 3 === 2 ? '' : `sample/avatars/${i}.png`,
  },
  _resize_mode: i % 4 === 3 ? 'contain' : 'cover',
  _follow_type: i % 2 ? 'followed' : 'follow',
  _is_siteuser_like: i % 5 === 4,
  _is_siteuser_star: i % 5 === 3,
}));

export function Videos() {
  const { pm } = usePage();
  const [last, setLast] = useState('');
  const [refuses, setRefuses] = useState(false);
  const [freeze, setFreeze] = useState(false);

  const handleAction = ({ action, item, undo }: ShortVideoAction) => {
    setLast(`${action} ${item.id}`);
    // The delay leaves the changed state visible before it is taken back. Turning the switch off
    // afterwards does not cancel an undo that is already waiting.
    if (refuses) setTimeout(undo, 500);
  };
  return (
    <Group title="短视频">
      <Example name="上下滑动换视频，点击暂停，双击点赞">
        <View style={{ height: pm(480) }}>
          <TolvanecShortVideo
            items={videos}
            freeze={freeze}
            displayConfig={{ showShare: true }}
            onAction={handleAction}
          />
        </View>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: pm(10) }}>
          <Switch accessibilityLabel="冻结" value={freeze} onChange={setFreeze} />
          <Txt>冻结</Txt>
          <Switch accessibilityLabel="拒绝操作" value={refuses} onChange={setRefuses} />
          <Txt>拒绝操作</Txt>
          <Txt>{last}</Txt>
        </View>
      </Example>
    </Group>
  );
}

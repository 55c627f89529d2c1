import { useState } from 'react';
import { View } from 'react-native';

import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { Tabs } from '@/blocks/shared/list/tabs';
import { Button } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { Tag } from '@/blocks/shared/page/tag';
import { EndOfList, NothingHere } from '@/frame/notices';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/page-runtime/theme';
import type { MediaEntry } from '@/records/media';

import { Example, Group } from './group';

const states = [
  { id: 'all', name: '全部' },
  { id: 'open', name: '处理中', count: 12 },
  { id: 'done', name: '已完成' },
];
const photos: MediaEntry[] = ['samples/door.png', 'samples/hall.png'].map((value) => ({
  type: 'image',
  value,
}));

/** What several areas draw with. */
export function Parts() {
  const s = useStyles();
  const [state, setState] = useState('open');
  const [pictures, setPictures] = useState(photos);
  const [taps, setTaps] = useState(0);
  const tap = () => setTaps(taps + 1);
  return (
    <>
      <Group title="按钮和标记">
        <Example name="按钮">
          <Button width={280} onClick={tap}>
            提交
          </Button>
          <View style={s.line}>
            <Button width={88} height={32} onClick={tap}>
              立即购买
            </Button>
            <Button width={88} height={32} color="#f4be43" onClick={tap}>
              加入购物车
            </Button>
            <Button width={62} height={26} look="outlined" onClick={tap}>
              返回
            </Button>
          </View>
          <View style={s.line}>
            <Button height={21} look="outlined" color={theme.colors.accent} onClick={tap}>
              关注
            </Button>
            <Button height={21} look="outlined" onClick={tap}>
              已关注
            </Button>
            <Button height={21} look="soft" onClick={tap}>
              复制
            </Button>
          </View>
        </Example>
        <Example name="标记">
          <View style={s.line}>
            <Tag>默认</Tag>
            <Tag color="#2196f3">公司</Tag>
            <Tag look="filled" color="#ed7836">
              青白瓷坊
            </Tag>
            <Tag look="soft">平台物流</Tag>
          </View>
        </Example>
      </Group>

      <Group title="卡片">
        <Example name="标题和行">
          <Card title="订单信息" icon="order" style={s.card}>
            <InfoRow
              label="订单编号"
              end={
                <Button height={19} look="soft">
                  复制
                </Button>
              }
            >
              20260302104355
            </InfoRow>
            <InfoRow label="发票信息" onClick={tap}>
              查看发票
            </InfoRow>
            <InfoRow strong label="应付总额" valueStyle={s.sum}>
              ¥ 86.00
            </InfoRow>
            <InfoRow label="开户行" labelWidth={60}>
              西湖银行营业部
            </InfoRow>
          </Card>
        </Example>
      </Group>

      <Group title="列表">
        <Example name="标签栏：线、点、标题">
          <Tabs tabs={states} value={state} onChange={setState} />
          <Tabs look="dot" tabs={states} value={state} onChange={setState} />
          <Tabs look="heading" tabs={states} value={state} onChange={setState} />
        </Example>
        <Example name="到底和没有内容">
          <EndOfList />
          <NothingHere />
        </Example>
      </Group>

      <Group title="图片">
        <Example name="可添加和删除">
          <PictureGrid value={pictures} onChange={setPictures} />
        </Example>
        <Example name="只看">
          <PictureGrid value={pictures} size={85} />
        </Example>
      </Group>
    </>
  );
}

const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(8) },
  card: { gap: pm(8), padding: pm(10), backgroundColor: theme.colors.page },
  sum: { fontWeight: 'bold', color: theme.colors.accent },
}));

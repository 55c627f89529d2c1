/*
 * Shows the shared buttons, tags, cards, entries, list controls and form parts with sample data.
 * Parts holds all the state, and several examples share it: the six tab looks follow one state,
 * the search pill and the text box edit one word, and both picture grids show the same pictures.
 * Only the first grid gets an onChange, so a picture added or removed there also changes in the
 * second. Most samples that repeat a shape are module constants.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ChoicePills } from '@/blocks/shared/form/choice-pills';
import { PhotoField } from '@/blocks/shared/form/photo-field';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { TextBox } from '@/blocks/shared/form/text-box';
import { HistoryRow } from '@/blocks/shared/list/history';
import { SearchLabel, SearchPill } from '@/blocks/shared/list/list-controls';
import { Tabs } from '@/blocks/shared/list/tabs';
import { Button, IconButton } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { CopyButton } from '@/blocks/shared/page/copy-button';
import { EntryGrid, MenuCard, type MenuRow, type Tile } from '@/blocks/shared/page/entries';
import { FileRow } from '@/blocks/shared/page/file-row';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { Shortcut } from '@/blocks/shared/page/shortcut';
import { Tag } from '@/blocks/shared/page/tag';
import { EndOfList, NothingHere } from '@/frame/notices';
import { partStyles } from '@/frame/part-styles';
import type { MediaEntry } from '@/records/media';
import { theme } from '@/toolkit/theme';

import { Example, Group } from './group';

/**
 * Serves both Tabs, which hold one id, and ChoicePills, which hold a list of ids. Only 'open' has
 * a count, so tabs with and without one stand side by side.
 */
const states = [
  { id: 'all', name: '全部' },
  { id: 'open', name: '处理中', count: 12 },
  { id: 'done', name: '已完成' },
];
/**
 * The rows differ in what follows the label: nothing, a note or a count. MenuCard also takes rows
 * with choices or a switch, as the settings example shows.
 */
const menu: MenuRow[] = [
  { label: '收货地址', icon: 'location', page: 'zeladdress_list' },
  { label: '我的发票', icon: 'receipt', page: 'zelpiao_receiptlist', note: '3 个抬头' },
  { label: '我的收藏', icon: 'bookmark', page: 'zelstar_list', count: 12 },
];
/**
 * Pairs of value and label, unlike states above with id and name, so the two lists cannot stand in
 * for each other.
 */
const privacy = [
  { value: 'all', label: '所有人' },
  { value: 'none', label: '没有人' },
];
const tiles: Tile[] = [
  { label: '我的订单', icon: 'order', page: 'zelorder_orderlist', count: 3 },
  { label: '收货地址', icon: 'location', page: 'zeladdress_list' },
];
/**
 * The declared type keeps 'image' a literal inside map; without it the type field would widen to
 * string and no longer fit MediaEntry.
 */
const photos: MediaEntry[] = ['samples/door.png', 'samples/hall.png'].map((value) => ({
  type: 'image',
  value,
}));

/** What several areas draw with. */
export function Parts() {
  // useStyles is a const declared at the end of the module. That works because Parts runs only
  // after the whole module has been evaluated; a call at module level up here would throw.
  const s = useStyles();
  // Starts on the middle tab, the one with the count. A tap in one look moves the selection in all
  // six.
  const [state, setState] = useState('open');
  // Starts from the module constant, so the grid has to report a new array: React skips the redraw
  // for the same reference, and a changed constant would outlive this component.
  const [pictures, setPictures] = useState(photos);
  // A bare string, whereas pictures holds entries with type and value, so PhotoField and
  // PictureGrid cannot share a setter.
  const [photo, setPhoto] = useState('');
  const [taps, setTaps] = useState(0);
  // SearchPill and TextBox report an event whose text is in detail.value, so their handlers unpack
  // it. Tabs, PhotoField and PictureGrid hand over the new value itself, and their setters are
  // passed directly.
  const [word, setWord] = useState('');
  // A tap on a pill adds its id or takes it away, each time as a new array. From ['open'], a tap
  // on 'done' gives ['open', 'done'], and a tap on 'open' then leaves ['done']. New ids go to the
  // end, so the order is that of the taps, not that of states.
  const [chosen, setChosen] = useState(['open']);
  const [on, setOn] = useState(true);
  // Has to be one of the values in privacy, 'all' or 'none', for the settings row to find its
  // choice.
  const [audience, setAudience] = useState('all');
  // Shared by the buttons and rows that have no task of their own in the gallery, so they can be
  // pressed without leaving the page.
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
            <CopyButton text="20260302104355" done="复制成功" />
            <IconButton icon="trash" label="删除" onClick={tap} />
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
            <InfoRow label="订单编号" end={<CopyButton text="20260302104355" done="复制成功" />}>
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

      <Group title="入口">
        <Example name="菜单">
          <MenuCard entries={menu} />
        </Example>
        <Example name="设置">
          <MenuCard
            entries={[
              { label: '谁可以评论我', choices: privacy, chosen: audience, onChange: setAudience },
              { label: '开启个性化推荐', on, onChange: setOn },
            ]}
          />
        </Example>
        <Example name="图标">
          <EntryGrid entries={tiles} />
        </Example>
        <Example name="卡片">
          <Shortcut title="商家中心" note="进入商家中心" icon="store" onClick={tap} />
        </Example>
      </Group>

      <Group title="列表">
        <Example name="搜索">
          <SearchPill
            value={word}
            placeholder="搜索分类下的商品"
            onChange={({ detail }) => setWord(detail.value)}
          >
            <SearchLabel onClick={tap} />
          </SearchPill>
        </Example>
        <Example name="标签栏：线、点、标题、文字、小块、方框">
          <Tabs tabs={states} value={state} onChange={setState} />
          <Tabs look="dot" tabs={states} value={state} onChange={setState} />
          <Tabs look="heading" tabs={states} value={state} onChange={setState} />
          <Tabs look="words" tabs={states} value={state} onChange={setState} />
          <Tabs look="chips" tabs={states} value={state} onChange={setState} />
          <Tabs look="boxes" tabs={states} value={state} onChange={setState} />
        </Example>
        <Example name="文件">
          <FileRow name="非遗工艺品采购合同范本（2026 年修订）.docx" note="1.5 KB">
            <Button height={22} icon="download" onClick={tap}>
              下载
            </Button>
          </FileRow>
        </Example>
        <Example name="变化">
          <HistoryRow title="兑换红包" notes={['2026-03-02 10:43']} amount="-100" />
        </Example>
        <Example name="到底和没有内容">
          <EndOfList />
          <NothingHere />
        </Example>
      </Group>

      <Group title="选择和说明">
        <Example name="可选多个">
          <ChoicePills
            choices={states}
            chosen={chosen}
            onChange={(id) =>
              setChosen(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id])
            }
          />
        </Example>
        <Example name="说明">
          <TextBox value={word} placeholder="请输入说明" onChange={({ detail }) => setWord(detail.value)} />
        </Example>
      </Group>

      <Group title="图片">
        <Example name="可添加和删除">
          <PictureGrid value={pictures} onChange={setPictures} />
        </Example>
        <Example name="一张">
          <PhotoField
            label="上传营业执照"
            icon="document"
            image={photo}
            fop="e,300,191"
            width={135}
            height={86}
            onChange={setPhoto}
          />
        </Example>
        <Example name="只看">
          <PictureGrid value={pictures} size={85} />
        </Example>
      </Group>
    </>
  );
}

/**
 * `sum` is passed as valueStyle, so it is meant for the amount and not for the label beside it,
 * while `card` styles the whole order card. `line` sets samples side by side; it does not wrap, so
 * a row has to fit the width of the card.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(8) },
  card: { gap: pm(8), padding: pm(10), backgroundColor: theme.colors.page },
  sum: { fontWeight: 'bold', color: theme.colors.accent },
}));

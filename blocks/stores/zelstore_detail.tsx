/*
 * Shows one store: photos, name with a favourite toggle, opening hours, address, links to its
 * shops and a description. loadItem fetches the record by the uuid in the page's query, and
 * everything drawn, as well as the actions behind the taps, works from that single state.item.
 * Photos, Address and ShopLink receive their handlers from render and hold no state. The favourite
 * toggle is the one action that writes back into the loaded record.
 */
import { View } from 'react-native';

import { formatByTemplate, qiniu } from '@/api/filters';
import { submitStar } from '@/blocks/shared/member/favourites';
import { IconButton } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { refused, toast } from '@/frame/dialogs';
import { busyGuard, loadInto, loginGate } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { MediaEntry } from '@/records/media';
import type { ServerRecord } from '@/records/reply';
import type { Store } from '@/records/store';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Swiper } from '@/toolkit/views/swiper';
import { Txt } from '@/toolkit/views/text';

import { pointOf } from './store-position';

interface State {
  /**
   * Null before the load and when there is nothing to show. render and the tap actions read it
   * unchecked, leaning on its name in needs.
   */
  item: ServerRecord<Store> | null;
}

/** What is shown when a photo is enlarged. */
const fullSize = ({ data, value }: MediaEntry) => data?.url || value;

export const ScreenAppkelvorazelstoredetail = defineScreen<State>()({
  type: '538552',
  // The title is undefined until the record is there.
  navBar: ({ state }) => ({ title: state.item?.data.name }),
  ground: theme.colors.card,
  needs: ['item'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ item: null }),

      onShow: ({ dispatch }) => dispatch('loadItem'),

      loadItem: loadInto<State>()('item', async () => {
        const { uuid } = p.query;
        // Without a uuid no request is made and item becomes null.
        if (!uuid) return null;
        const reply = await p.app.run('zelstore_web.detail', { uuid });
        // The two empty results differ: undefined stands for a refused reply, null for an accepted
        // reply that holds no store. Keep them apart for loadInto.
        return refused(p, reply, '操作错误(action5)') ? undefined : (reply.object ?? null);
      }),

      viewBigImage({ state }, { context: { eventData: picture } }: Tap<string>) {
        const { images: photos = [] } = state.item!.data;
        // With photos, the whole set can be leafed through; without any, the tapped logo is the
        // only entry. Tapping the second of three photos gives three urls, with current equal to
        // the second, because Photos sends fullSize(entry) and the list is built by the same
        // function.
        const urls = photos.length ? photos.map(fullSize) : [picture];
        // Both url and current go through qiniu in the same way, or current would match no entry.
        // The arrow around qiniu matters: passed to map directly, it would get the index as its
        // second argument, where other calls put the size.
        p.previewImage({ urls: urls.map((url) => qiniu(url)), current: qiniu(picture) });
      },

      navigation({ state }) {
        const { data } = state.item!;
        // The assertion holds because Address offers 导航 only if pointOf finds a point for the same
        // store. name comes after the spread, so it wins over a name in the point.
        p.openLocation({ ...pointOf(data)!, name: data.name });
      },

      callMobile: ({ state }) => p.makePhoneCall({ phoneNumber: state.item!.data.contact_mobile }),

      toggleStar: busyGuard(
        loginGate(p, async ({ state, commit }) => {
          const { uuid, data } = state.item!;
          const star = { item_type: 'zelstore_store', item_uuid: uuid, name: data.name } as const;
          // The wanted state, fixed before the request. An unmarked store gives true: that is
          // submitted, toasted as 收藏成功 and then stored. An undefined flag counts as unmarked.
          const target = !data._isStar;
          // A refused reply ends here, so neither the toast nor the flag claims a change that did
          // not happen.
          if (refused(p, await submitStar(p, star, target), '操作错误(action27)')) return;
          toast(p, target ? '收藏成功' : '取消收藏成功');
          // Writes only the flag inside the loaded record, so the star and its label change
          // without fetching the store again.
          commit('setState', { 'state.item.data._isStar': target });
        }),
      ),

      // Passes the uuid of the record, not a field of data; gotoSvc does the same for the services
      // page.
      gotoProd: ({ state }) => p.app.goToPappUrl('zelprod_storedetail', { uuid: state.item!.uuid }),
      gotoSvc: ({ state }) => p.app.goToPappUrl('zelsvc_storedetail', { uuid: state.item!.uuid }),
    },
  }),

  createStyles: (pm) => ({
    content: { paddingBottom: pm(20) },
    body: { gap: pm(10), paddingHorizontal: pm(10) },
    head: { flexDirection: 'row', alignItems: 'flex-start', gap: pm(10) },
    name: { flex: 1, fontSize: pm(15), lineHeight: pm(20), fontWeight: 'bold' },
    text: { fontSize: pm(11), lineHeight: pm(16), color: '#666666' },
    shops: { boxShadow: '0 0 8px rgba(0, 0, 0, 0.06)' },
    title: { marginTop: pm(5), fontSize: pm(13), fontWeight: 'bold' },
  }),

  render: ({ state: { item }, on, s, t }) => {
    // The opening hours go through t as a template with the placeholder still in it and are filled
    // in afterwards, so t gets the same text for every store. The shop links depend on features:
    // 'zelprod' brings the products link, 'zelsvc' the services link, and a store without features
    // shows neither.
    const { data } = item;
    return (
      <Scroll showScrollbar contentStyle={s.content}>
        <Photos store={data} onClick={(picture) => on('viewBigImage', picture)} />
        <View style={s.body}>
          <View style={s.head}>
            <Txt lines={2} style={s.name}>
              {t(data.name)}
            </Txt>
            <IconButton
              icon="star"
              filled={data._isStar}
              label={data._isStar ? '取消收藏' : '收藏'}
              color={data._isStar ? theme.colors.accent : undefined}
              onClick={on('toggleStar')}
            />
          </View>
          <Txt lines={1} style={s.text}>
            {formatByTemplate(t('营业时间：${t1}'), { t1: data.service_hours })}
          </Txt>
          <Address store={data} onNavigate={on('navigation')} onCall={on('callMobile')} />
          <Card style={s.shops}>
            {data.features?.includes('zelprod') && (
              <ShopLink icon="bag" title="购买商品" note="前往产品店铺" onClick={on('gotoProd')} />
            )}
            {data.features?.includes('zelsvc') && (
              <ShopLink icon="headset" title="购买服务" note="前往服务店铺" onClick={on('gotoSvc')} />
            )}
          </Card>
          <Txt style={s.title}>{t('商家简介')}</Txt>
          <Txt lines={1} style={s.text}>
            {t(data.description)}
          </Txt>
        </View>
      </Scroll>
    );
  },
});

/** The photos turn by themselves; a store without any shows its logo. */
function Photos({ store, onClick }: { store: Store; onClick: (picture: string) => Handler }) {
  const s = useStyles();
  // The default covers a missing list, so it is treated like an empty one and the logo is shown.
  // Pictures are requested at 640 by 400, twice the 320 by 200 of the style, while a tap passes on
  // the address without a size. A store with neither photos nor logo gets no tap handler.
  const { image, images = [] } = store;
  return (
    <View style={s.photos}>
      {images.length ? (
        <Swiper
          data={images}
          autoplayDelay={3}
          loop
          style={s.photo}
          renderItem={(entry) => (
            <Picture
              key={entry.value}
              source={qiniu(entry.value, 'e,640,400')}
              style={s.photo}
              onClick={onClick(fullSize(entry))}
            />
          )}
        />
      ) : (
        <Picture
          source={qiniu(image, 'e,640,400')}
          style={s.photo}
          onClick={image ? onClick(image) : undefined}
        />
      )}
      <View style={s.edge} />
    </View>
  );
}

interface AddressProps {
  store: Store;
  onNavigate: Handler;
  onCall: Handler;
}

function Address({ store, onNavigate, onCall }: AddressProps) {
  const s = useStyles();
  // join turns a missing address or detail into empty text, so the word "undefined" cannot appear.
  // The navigation button depends on pointOf, the phone button is unconditional.
  return (
    <View style={s.address}>
      <Txt lines={2} style={s.place}>
        {[store.address, store.detail].join(' ')}
      </Txt>
      <View style={s.divider} />
      {pointOf(store) && <Way icon="location" label="导航" onClick={onNavigate} />}
      <Way icon="phone" label="电话" onClick={onCall} />
    </View>
  );
}

/**
 * One labelled icon button of the address bar; label is plain text and goes through t here.
 */
function Way({ icon, label, onClick }: { icon: IconName; label: string; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.way} onClick={onClick}>
      <Icon name={icon} size={pm(20)} color={theme.colors.accent} />
      <Txt style={s.caption}>{t(label)}</Txt>
    </Press>
  );
}

interface ShopLinkProps {
  icon: IconName;
  title: string;
  note: string;
  onClick: Handler;
}

/**
 * title and note come in as plain text and go through t here, as in Way.
 */
function ShopLink({ icon, title, note, onClick }: ShopLinkProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.shop} onClick={onClick}>
      <View style={s.shopIcon}>
        <Icon name={icon} size={pm(16)} color={theme.colors.accent} />
      </View>
      <View style={s.shopWords}>
        <Txt style={s.shopTitle}>{t(title)}</Txt>
        <Txt style={s.caption}>{t(note)}</Txt>
      </View>
      <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
    </Press>
  );
}

/**
 * The edge strip lies over the lowest 10 of the photo's 200 and has the card colour, which is also
 * the page's ground, so the content seems to overlap the photo with rounded corners. Change the
 * two colours together. caption serves both Way and ShopLink.
 */
const useStyles = partStyles((pm) => ({
  photos: { height: pm(200) },
  photo: { width: pm(320), height: pm(200) },
  edge: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: pm(10),
    borderTopLeftRadius: pm(10),
    borderTopRightRadius: pm(10),
    backgroundColor: theme.colors.card,
  },

  address: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(55),
    paddingLeft: pm(10),
    borderRadius: pm(5),
    backgroundColor: theme.colors.page,
  },
  place: { flex: 1, fontSize: pm(11), lineHeight: pm(16) },
  divider: { width: 1, height: pm(25), marginLeft: pm(10), backgroundColor: '#dddddd' },
  way: { alignItems: 'center', gap: pm(3), paddingHorizontal: pm(11), paddingVertical: pm(6) },
  caption: { fontSize: pm(10), color: theme.colors.quiet },

  shop: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(10),
    height: pm(50),
    paddingHorizontal: pm(10),
  },
  shopIcon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: pm(30),
    height: pm(30),
    borderRadius: pm(15),
    backgroundColor: '#fff3f4',
  },
  shopWords: { flex: 1, gap: pm(3) },
  shopTitle: { fontSize: pm(12), fontWeight: 'bold' },
}));

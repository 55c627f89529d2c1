/*
 * Lists the languages and switches the app to the one tapped. The check mark follows the state,
 * which is set from `p.getLang()` when the page shows and after a switch that succeeded. A failed
 * switch therefore leaves the mark where it was.
 */
import { View } from 'react-native';

import { defineScreen } from '@/frame/define-screen';
import { toast } from '@/frame/dialogs';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import { Refusal } from '@/network/request';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

/**
 * The keys are what `p.setLang` receives and what the state is compared with; the rows appear in
 * the order written here.
 */
const LANG_CODE_CHOICES = {
  'zh-cn': '中文',
  cht: '繁体中文',
  'en-us': '英文(English)',
  'ja-jp': '日文(日本語)',
  'ko-kr': '韩文(한국어)',
  'ru-ru': '俄文(Русский)',
  de: '德语(Deutsch)',
  fra: '法语(Français)',
  'it-it': '意大利文(Italiano)',
  spa: '西班牙语(Español)',
  ara: '阿拉伯语(العربية)',
  th: '泰语(ภาษาไทย)',
  vie: '越南语(Tiếng Việt)',
  bur: '缅甸语(မြန်မာစာ)',
};

export const ScreenAppkelvorazelstslang = defineScreen<{ lang: string }>()({
  type: '541238',
  ground: theme.colors.card,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ lang: '' }),

      // Read at every show, so the mark fits the language in force even if it was changed
      // elsewhere.
      onShow: ({ commit }) => commit('setState', { 'state.lang': p.getLang() }),

      async changeLang({ commit }, { context }: Tap<string>) {
        let lang: string;
        try {
          lang = await p.setLang(context.eventData);
        } catch (error) {
          // Only a `Refusal` is told here, in its own words. Any other error is passed on to
          // whoever handles failed actions.
          if (!(error instanceof Refusal)) throw error;
          return toast(p, error.message);
        }
        // Of two quick choices the last one holds.
        if (lang !== p.getLang()) return;
        // If `p.getLang()` is `zh-cn` by the time the call for `en-us` returns, that call has
        // ended above, without mark or message.
        commit('setState', { 'state.lang': lang });
        toast(p, '设置成功');
      },
    },
  }),

  render: ({ state: { lang }, on }) => (
    <Scroll showScrollbar>
      {Object.entries(LANG_CODE_CHOICES).map(([code, name]) => (
        <LanguageRow key={code} name={name} isChosen={code === lang} onClick={on('changeLang', code)} />
      ))}
    </Scroll>
  ),
});

/**
 * The check mark is an icon without text, so the view around it carries a label that says what it
 * means.
 */
function LanguageRow({ name, isChosen, onClick }: { name: string; isChosen: boolean; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.row} pressedStyle={s.pressed} onClick={onClick}>
      <Txt lines={1} style={s.name}>
        {t(name)}
      </Txt>
      {isChosen && (
        <View aria-label={t('当前语言')}>
          <Icon name="check" size={pm(18)} color={theme.colors.accent} />
        </View>
      )}
    </Press>
  );
}

const useStyles = partStyles((pm) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(44),
    marginHorizontal: pm(15),
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.hairline,
  },
  pressed: { backgroundColor: '#e5e5e5' },
  name: { flex: 1, fontSize: pm(13) },
}));

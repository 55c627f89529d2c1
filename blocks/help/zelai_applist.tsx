/*
 * Lists the AI applications and opens the one tapped. onShow loads them into items, each row hands
 * its application to clickItem as event data, and that goes to the detail page with id and name.
 * The tap passes through loginGate first, so the list can be seen before signing in.
 */
import { qiniu } from '@/api/filters';
import { defineScreen } from '@/frame/define-screen';
import { loadInto, loginGate } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { AiApp } from '@/records/ai';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface State {
  /** Missing until they have been loaded. */
  items?: AiApp[];
}

export const ScreenAppkelvorazelaiapplist = defineScreen<State>()({
  type: '548178',
  ground: theme.colors.card,
  needs: ['items'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onShow: loadInto<State>()('items', async () => {
        const { object } = await p.app.run('zelai_app.get_apps');
        // A reply without an object is returned as it came, while an object without sorvik_apps
        // counts as an empty list. That keeps a failed load apart from having no applications.
        return object && (object.sorvik_apps ?? []);
      }),

      clickItem: loginGate(p, (_, { context: { eventData } }: Tap<AiApp>) =>
        p.app.goToPappUrl('zelai_appdetail', { id: eventData.id, name: eventData.name }),
      ),
    },
  }),

  render: ({ state: { items }, on }) => (
    <Scroll showScrollbar>
      {items?.map((app) => (
        <AppRow key={app.id} app={app} onClick={on('clickItem', app)} />
      ))}
    </Scroll>
  ),
});

/**
 * The name is translated for display here, whereas clickItem passes it on untranslated.
 */
function AppRow({ app: { name, logo }, onClick }: { app: AiApp; onClick: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.row} pressedStyle={s.pressed} onClick={onClick}>
      <Picture source={qiniu(logo, 'e,100,100')} style={s.logo} />
      <Txt lines={1} style={s.name}>
        {t(name)}
      </Txt>
    </Press>
  );
}

/**
 * The logo is 45 wide, so a radius of 23, just over half, makes it a circle.
 */
const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(10), padding: pm(10) },
  pressed: { backgroundColor: '#f2f2f2' },
  logo: { width: pm(45), height: pm(45), borderRadius: pm(23) },
  name: { flex: 1, fontSize: pm(13), fontWeight: 'bold' },
}));

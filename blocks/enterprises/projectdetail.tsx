/*
 * Shows the project whose uuid is in the page query, with its values, attachments and proof
 * pictures, and offers the step its state allows. On show, member and project load side by side,
 * and ready is set once both are through. Accepting sends the change and then reloads the project,
 * so that the apply button takes the place of the accept button. Applying leads to the form in
 * projectdividends with the same uuid.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { DisplayDocument } from '@/blocks/components/document-link';
import { loadMember } from '@/blocks/shared/member/member';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { FileRow } from '@/blocks/shared/page/file-row';
import { shareLink } from '@/blocks/shared/page/share-link';
import { Tag } from '@/blocks/shared/page/tag';
import { fileAddress, fileFacts } from '@/blocks/shared/values/stored-file';
import { defineScreen } from '@/frame/define-screen';
import { refused, sendChange, toast } from '@/frame/dialogs';
import { busyGuard, loadInto, loginGate } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import { pauseTaps } from '@/platform/tap-pause';
import type { MemberRecord } from '@/records/member';
import type { Project, ProjectRecord } from '@/records/project';
import type { FileEntry } from '@/records/stored-file';
import { theme } from '@/toolkit/theme';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface State {
  /**
   * Null until the first load. The render reads item.data without a check and counts on item being
   * listed under needs.
   */
  item: ProjectRecord | null;
  /** Null for a visitor, undefined while it is not known. */
  member: MemberRecord | null | undefined;
  /** It is known who looks at the project, or cannot be found out. */
  ready: boolean;
}

export const ScreenAppkelvoraprojectdetail = defineScreen<State>()({
  type: '176352',
  navBar: {
    headerBackgroundColor: theme.colors.page,
  },
  needs: ['item'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The member starts as undefined, not null: null stands for a visitor, and a visitor counts
      // as somebody else wherever the project is bound to a member.
      onCreateState: () => ({ item: null, member: undefined, ready: false }),

      async onShow({ commit, dispatch }) {
        // Nothing is loaded without a uuid; item stays null and the page shows its empty notice.
        if (!p.query.uuid) return;
        // The apply button waits for ready, so it does not flash up for somebody who then turns
        // out not to have taken the project on.
        await Promise.all([dispatch('loadMember'), dispatch('loadItem')]);
        commit('setState', { 'state.ready': true });
      },

      loadMember: loadInto<State>()('member', () => loadMember(p, 'member_web')),

      loadItem: loadInto<State>()('item', async () => {
        // The uuid is certain here: onShow has checked it, and accept can be tapped only once a
        // project is shown.
        const reply = await p.app.run('project_web.detail', { uuid: p.query.uuid! });
        refused(p, reply);
        return reply.object;
      }),

      accept: busyGuard(
        loginGate(p, async ({ dispatch }) => {
          // The busy guard lies outside the login gate, so it covers the whole way from the tap to
          // the outcome, and a second tap meanwhile sends nothing.
          const accept = () => p.app.run('project_web.receiving', { uuid: p.query.uuid! });
          // The toast is for a confirmed success. The reload also follows when the reply got lost,
          // because the project may have been taken on all the same, and only its fresh state
          // tells.
          await sendChange(p, accept, {
            done: () => toast(p, '接单成功'),
            show: () => dispatch('showOutcome'),
          });
        }),
      ),

      async showOutcome({ state, dispatch }) {
        // Must finish first, as the check below reads the state of the reloaded project. Taps are
        // paused only while this page is in front; without the pause, the second half of a double
        // tap could land on the new button.
        await dispatch('loadItem');
        // Another button stands where "接受邀约" was.
        if (p.isFocused() && state.item?.data.state === 'accepted') pauseTaps();
      },

      // With the uuid the form changes this project instead of starting a new one.
      apply: () => p.app.goToPappUrl('projectdividends', { uuid: p.query.uuid }),

      share: busyGuard(async ({ state }, { context: { eventData: url } }: Tap<string>) => {
        await shareLink(p, { title: '分享附件', image: state.item?.data.image, url });
      }),
    },
  }),

  createStyles: () => ({ page: { flex: 1 } }),

  render: ({ state: { item, member, ready }, on, s }) => {
    // Whether the project is somebody else's depends on member_uuid__toone. If that is empty,
    // nobody is shut out, not even a visitor. If it is set, a member with another uuid is, and so
    // is a visitor, whose uuid reads as undefined. A member that is still undefined is not shut
    // out here, which is why the button also asks for ready.
    const { state, project_images, images, member_uuid, member_uuid__toone } = item.data;
    // Somebody whose record could not be read may be the one who has taken it on.
    const isOthers = member !== undefined && member_uuid__toone && member_uuid !== member?.uuid;
    return (
      <>
        <Scroll style={s.page}>
          <Summary project={item.data} />
          {project_images && project_images.length > 0 && (
            <ListCard title="附件下载">
              {project_images.map((file) => (
                <DisplayDocument key={file.id} url={fileAddress(file)} type="mobile">
                  <FileRow name={file.name}>
                    <Button height={22} icon="download" onClick={on('share', fileAddress(file))}>
                      分享
                    </Button>
                  </FileRow>
                </DisplayDocument>
              ))}
            </ListCard>
          )}
          {images && images.length > 0 && <Proof images={images} />}
        </Scroll>
        {state === 'nostart' && (
          <BottomBar>
            <Button onClick={on('accept')}>接受邀约</Button>
          </BottomBar>
        )}
        {state === 'accepted' && ready && !isOthers && (
          <BottomBar>
            <Button onClick={on('apply')}>申请</Button>
          </BottomBar>
        )}
      </>
    );
  },
});

function Summary({ project }: { project: Project }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard>
      <View style={s.head}>
        <Txt lines={3} style={s.name}>
          {t(project.name)}
        </Txt>
        <Tag>{project._state_display}</Tag>
      </View>
      <View style={s.tiles}>
        <ValueTile icon="star" label="技术值：" value={project.exp} />
        <ValueTile icon="coins" label="贡献值：" value={project.con} />
        <ValueTile icon="gift" label="红包：" value={project.money} />
      </View>
    </ListCard>
  );
}

/**
 * The value may be null, and then the line below the label stays blank; a 0 is shown as a number.
 */
function ValueTile({ icon, label, value }: { icon: IconName; label: string; value: number | null }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.tile}>
      <Icon name={icon} size={pm(20)} color={theme.colors.accent} />
      <Txt style={s.label}>{t(label)}</Txt>
      <Txt lines={1} style={s.value}>
        {value}
      </Txt>
    </View>
  );
}

/**
 * The index is part of the key because the same picture may be there twice: "0:a" and "1:a" differ
 * where "a" alone would clash.
 */
function Proof({ images }: { images: FileEntry[] }) {
  const s = useStyles();
  return (
    <ListCard title="凭证">
      <View style={s.pictures}>
        {images.map(fileFacts).map(({ key }, index) => (
          <Picture key={`${index}:${key}`} source={qiniu(key, 'e,600,600')} style={s.picture} />
        ))}
      </View>
    </ListCard>
  );
}

/**
 * A name may run over three lines; flex-start keeps the state tag beside the first of them. The
 * tiles share the width equally through flex 1.
 */
const useStyles = partStyles((pm) => ({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: pm(10) },
  name: { flex: 1, fontSize: pm(14), lineHeight: pm(20), fontWeight: 'bold' },
  tiles: { flexDirection: 'row', gap: pm(8) },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: pm(6),
    paddingVertical: pm(10),
    borderRadius: pm(8),
    backgroundColor: '#fff6f6',
  },
  label: { fontSize: pm(11), color: theme.colors.quiet },
  value: { fontSize: pm(13), fontWeight: 'bold' },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8) },
  picture: { width: pm(65), height: pm(65), borderRadius: pm(5) },
}));

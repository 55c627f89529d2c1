/*
 * Edits a member's nickname, picture, birthday and sex, and leads on to the pages for phone number
 * and password. The loader flattens two records into formData, the inputs write to it by path, and
 * only save sends it to the server. Save checks the nickname, then makes two requests in a row,
 * one for each record. The birthday is null in the form while unset, but travels as a fixed date.
 */
import { View } from 'react-native';

import { DateRow } from '@/blocks/components/date-row';
import { PickerRow } from '@/blocks/components/picker-row';
import { TextRow } from '@/blocks/components/text-row';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { SendButton } from '@/blocks/shared/form/form-page';
import { Avatar } from '@/blocks/shared/member/avatar';
import { loadMember } from '@/blocks/shared/member/member';
import { serverNow } from '@/blocks/shared/values/server-time';
import { defineScreen } from '@/frame/define-screen';
import { refused, toast, withLoading } from '@/frame/dialogs';
import { formActions } from '@/frame/form-actions';
import { busyGuard, gatedShow } from '@/frame/guards';
import type { Tap } from '@/frame/types';
import type { Customer, SiteUser } from '@/records/member';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

/**
 * The first four fields come from the siteuser, sex and birthday from the member around it. mobile
 * and _display_avatar are only shown here and are not sent on save.
 */
interface Profile extends Pick<SiteUser, 'nickname' | 'mobile' | 'avatar' | '_display_avatar'> {
  sex: Customer['sex'];
  /** "2024-02-29"; null while unset. */
  birthday: string | null;
}
interface State {
  formData: Profile | null;
  /** A new picture is on its way. */
  isUploading: boolean;
}

/** Stands for a birthday that was never set. */
const UNSET = '1970-01-01';

/**
 * 'default' is the value for no choice, so its label reads like the prompt.
 */
const sexChoices = [
  { label: '选择性别', value: 'default' },
  { label: '男', value: 'male' },
  { label: '女', value: 'female' },
] as const;

export const ScreenAppkelvorazelaccountsettings = defineScreen<State>()({
  type: '538563',
  ground: theme.colors.card,
  needs: ['formData'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // formData stays null until the loader has answered; in that state save returns without
      // doing anything.
      onCreateState: () => ({ formData: null, isUploading: false }),

      onShow: gatedShow(p, ({ dispatch }) => dispatch('loadForm')),

      ...formActions<State>()(async () => {
        const member = await loadMember(p, 'zeluser_member_web');
        const person = member?.data.siteuser_id__toone;
        // Without a person there is nothing to edit, and undefined is returned instead of a
        // profile with holes.
        if (!person) return undefined;
        const { nickname, mobile, avatar, _display_avatar } = person;
        // Cuts the time off: '1996-08-21T00:00:00' becomes '1996-08-21'. A member without a
        // birthday gets UNSET, which turns into null below, so both forms of unset look alike to
        // the date row.
        const birthday = member.data.birthday?.slice(0, 10) ?? UNSET;
        return {
          nickname,
          mobile,
          avatar,
          _display_avatar,
          sex: member.data.sex,
          birthday: birthday === UNSET ? null : birthday,
        };
      }),

      handleUpload({ commit }, { data: key }: Tap<undefined, string>) {
        // The key goes into both fields: avatar is what save sends, _display_avatar what the
        // picture at the top is drawn from. Setting only the first would leave the old picture on
        // screen.
        commit('setState', { 'state.formData.avatar': key, 'state.formData._display_avatar': key });
      },

      save: busyGuard(async ({ state: { formData }, dispatch }) => {
        if (!formData) return;
        const { avatar, nickname, sex, birthday } = formData;
        // What those are called who come through WeChat, or blanks alone.
        if (/^(微信用户|\s+)$/.test(nickname)) return p.alert('提示', '请填写合理的昵称');
        const save = async () => {
          const { data } = await p.fetch('post/psiteuser/set_userinfo', { avatar, nickname });
          // A refusal here stops the second request, so sex and birthday are not sent unless
          // nickname and avatar were accepted.
          if (refused(p, data)) return;
          const reply = await p.app.run('zeluser_member_web.update_member_info', {
            sex,
            birthday: `${birthday ?? UNSET}T00:00:00.000000`,
          });
          // By now nickname and avatar have been accepted; a refusal skips the success message and
          // formSaved, and saving again sends both requests anew.
          if (refused(p, reply)) return;
          toast(p, '保存成功');
          await dispatch('formSaved', formData);
        };
        await withLoading(p, save, { mask: true });
      }),
    },
  }),

  // Value text has a line height of 24, the input a height of 24, so rows of either kind line up.
  // The ring's radius of 999 exceeds half its size and thus gives a circle.
  createStyles: (pm) => ({
    head: {
      height: pm(160),
      alignItems: 'center',
      justifyContent: 'center',
      gap: pm(10),
      ...gradient('180deg', '#fff0f0', theme.colors.card),
    },
    ring: { borderWidth: 1, borderColor: '#f2f2f2', borderRadius: 999 },
    change: {
      paddingHorizontal: pm(10),
      borderRadius: pm(10),
      backgroundColor: '#f2f2f2',
      fontSize: pm(11),
      lineHeight: pm(20),
      color: theme.colors.quiet,
    },
    rows: { margin: pm(20) },
    row: {
      paddingVertical: pm(5),
      paddingHorizontal: pm(10),
      borderBottomWidth: 0.5,
      borderBottomColor: '#e5e5e5',
    },
    label: { width: pm(80), paddingVertical: pm(4) },
    value: { paddingVertical: pm(4), alignItems: 'flex-end' },
    text: { lineHeight: pm(24) },
    input: { alignSelf: 'stretch', height: pm(24), textAlign: 'right' },
    foot: { alignItems: 'center', gap: pm(10) },
    link: { padding: pm(5), fontSize: pm(12), color: theme.colors.quiet },
  }),

  // formData is read without a test for null, which relies on needs naming it.
  render: ({ state: { formData, isUploading }, p, on, set, s, t }) => {
    // Shared by the four rows and spread first, so that a row's own props would win over it.
    const look = {
      containerStyle: s.row,
      labelStyle: s.label,
      valueStyle: s.value,
    };
    // The date row's end is the first ten characters of serverNow, the date without the time.
    return (
      <Scroll showScrollbar bounces>
        <View style={s.head}>
          <View style={s.ring}>
            <Avatar source={formData._display_avatar} size={60} />
          </View>
          <TolvaneUploadContainer
            provider="default"
            zovurAccept="ImagePicker:Images"
            zovurAllowsEditing
            beforeModalBody="是否允许使用相机拍照上传图片？"
            onChange={on('handleUpload')}
            onBusy={set('isUploading')}
          >
            <Txt style={s.change}>{t(isUploading ? '正在上传中...' : '更换头像')}</Txt>
          </TolvaneUploadContainer>
        </View>
        <View style={s.rows}>
          <TextRow
            {...look}
            mode="input"
            label={t('昵称')}
            placeholder={t('请输入昵称')}
            valueInputStyle={s.input}
            value={formData.nickname}
            onChange={set('formData.nickname')}
          />
          <DateRow
            {...look}
            label={t('生日')}
            end={serverNow().slice(0, 10)}
            placeholder={t('选择生日')}
            valueInputStyle={s.text}
            value={formData.birthday}
            onChange={set('formData.birthday')}
          />
          <PickerRow
            {...look}
            label={t('性别')}
            range={sexChoices.map(({ label, value }) => ({ label: t(label), value }))}
            placeholder={t('选择性别')}
            valueInputStyle={s.text}
            value={formData.sex}
            onChange={set('formData.sex')}
          />
          <Press onClick={() => p.app.goToPappUrl('zelaccount_bindmobile')}>
            <TextRow
              {...look}
              mode="preview"
              label={t('手机')}
              previewPlaceholder={t('点击绑定')}
              previewTextStyle={s.text}
              value={formData.mobile}
            />
          </Press>
        </View>
        <View style={s.foot}>
          <SendButton width={280} height={40} color={theme.colors.accent} onClick={on('save')}>
            保存
          </SendButton>
          <Press onClick={() => p.app.goToPappUrl('zelaccount_password')}>
            <Txt style={s.link}>{t('重置密码')}</Txt>
          </Press>
        </View>
      </Scroll>
    );
  },
});

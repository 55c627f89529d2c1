import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { ActivityIndicator, Keyboard, View, type TextStyle } from 'react-native';

import { qiniu } from '@/api/filters';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { Avatar } from '@/blocks/shared/member/avatar';
import { NotLoaded } from '@/frame/not-loaded';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { isAlertOpen } from '@/platform/alert';
import type { Comment } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler, Reported } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Input } from '@/toolkit/views/input';
import { List } from '@/toolkit/views/list';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { openMember } from './actions';
import type { CommentDraft, PictureNews } from './comments.store';

interface ThreadProps {
  /** Null until they have come. */
  comments: ServerRecord<Comment>[] | null;
  /** Loads them again. */
  onRetry: Handler;
  /** Also gets the uuid of the comment that the answer will stand under. */
  onReply: (comment: ServerRecord<Comment>, parent_uuid: string) => Handler;
  /** Without it, comments show no likes. */
  onLike?: (comment: ServerRecord<Comment>) => Handler;
  /** Gets the stored key. */
  onPicture: (image: string) => Handler;
  /** Comments can be reported. */
  reportable?: boolean;
  /** What they are on scrolls along above them. */
  header?: ReactNode;
  refreshing?: boolean;
  onRefresh?: Handler;
}

/** All comments on something, each with its answers. */
export function CommentThread({ comments, onRetry, reportable, ...props }: ThreadProps) {
  const { t } = usePage();
  const s = useStyles();
  const row = (comment: ServerRecord<Comment>, parent_uuid: string) => (
    <CommentRow
      key={comment.id}
      comment={comment}
      isAnswer={comment.uuid !== parent_uuid}
      reportable={reportable}
      onReply={props.onReply(comment, parent_uuid)}
      onLike={props.onLike?.(comment)}
      onPicture={props.onPicture(comment.data.image)}
    >
      {comment.data.replys?.map((answer) => row(answer, parent_uuid))}
    </CommentRow>
  );
  return (
    <List
      items={comments ?? []}
      itemKey={({ id }) => String(id)}
      row={(comment) => <View style={s.comment}>{row(comment, comment.uuid)}</View>}
      header={props.header}
      empty={comments ? <Txt style={s.none}>{t('还没有人评论哦')}</Txt> : <NotLoaded onRetry={onRetry} />}
      footer={Boolean(comments?.length) && <Txt style={s.end}>{t('到底了')}</Txt>}
      refreshing={props.refreshing}
      onRefresh={props.onRefresh}
    />
  );
}

export function CommentCount({ count, style }: { count: number; style: TextStyle }) {
  const { t } = usePage();
  return <Txt lines={1} style={style}>{`${t('共')} ${count} ${t('条评论')}`}</Txt>;
}

interface RowProps {
  comment: ServerRecord<Comment>;
  isAnswer: boolean;
  reportable?: boolean;
  onReply: Handler;
  onLike?: Handler;
  onPicture: Handler;
  /** Its answers. */
  children: ReactNode;
}

function CommentRow({ comment, isAnswer, reportable, onReply, onLike, onPicture, children }: RowProps) {
  const { p, pm, t } = usePage();
  const s = useStyles();
  const { uuid, data } = comment;
  return (
    <View style={s.row}>
      <Press accessibilityLabel={t(data._display_nickname)} onClick={() => openMember(p, data.siteuser_id)}>
        <Avatar source={qiniu(data._display_avata, 'e,60,60')} size={isAnswer ? 24 : 28} />
      </Press>
      <View style={[s.beside, !isAnswer && s.ruled]}>
        <View style={onLike && s.clear}>
          <View style={s.names}>
            <Txt lines={1} style={s.name}>
              {t(data._display_nickname)}
            </Txt>
            {Boolean(data._display_to_name) && (
              <>
                <Txt style={s.answers}>{t('回复')}</Txt>
                <Txt lines={1} style={s.name}>
                  {t(data._display_to_name)}
                </Txt>
              </>
            )}
          </View>
          <Txt style={s.text}>{t(data.name)}</Txt>
          {Boolean(data.image) && (
            <Picture
              mode="widthFix"
              source={qiniu(data.image, 'g,600,600')}
              style={s.picture}
              onClick={onPicture}
            />
          )}
          <View style={s.foot}>
            <Txt lines={1} style={s.quiet}>
              {t(data._display_created)}
            </Txt>
            {reportable && (
              <ReportLink item_type="zelcomments_comments" uuid={uuid} author={data.siteuser_id} />
            )}
            <Press onClick={onReply}>
              <Txt style={s.link}>{t('回复')}</Txt>
            </Press>
          </View>
        </View>
        {children}
        {onLike && (
          <Press
            accessibilityLabel={t(data._is_siteuser_like ? '取消点赞' : '点赞')}
            style={s.like}
            onClick={onLike}
          >
            <Icon
              name="heart"
              size={pm(16)}
              filled={data._is_siteuser_like}
              color={data._is_siteuser_like ? theme.colors.accent : theme.colors.quiet}
            />
            <Txt lines={1} style={s.quiet}>
              {t(data.likes_count)}
            </Txt>
          </Press>
        )}
      </View>
    </View>
  );
}

interface ReportProps {
  item_type: 'zelnote_notes' | 'zelcomments_comments';
  uuid: string;
  /** Site-user id. */
  author: number;
}

export function ReportLink({ item_type, uuid, author }: ReportProps) {
  const { p, t } = usePage();
  const query = { item_type, item_uuid: uuid, to_siteuser_id: author };
  return (
    <Press onClick={() => p.app.goToPappUrl('zelcomplaint_create', query)}>
      <Txt style={useStyles().link}>{t('举报')}</Txt>
    </Press>
  );
}

interface InputProps {
  draft: CommentDraft;
  onChange: (text: Reported<string>) => void;
  onConfirm: Handler;
  /** Hears of a picture to send along; without it, none can be chosen. */
  onPicture?: (news: PictureNews) => void;
  /** Takes the focus when it becomes true, and again when the member comes back from another page. */
  focus: boolean;
  /** The focus has left. */
  onLeave: Handler;
}

/** The field in which a comment is written. The keyboard's key sends it. */
export function CommentInput({ draft, onChange, onConfirm, onPicture, focus, onLeave }: InputProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  const { id, image, isUploading, answered } = draft;
  const [choices, setChoices] = useState(0);
  const isFocused = useIsFocused();
  return (
    <View style={s.pill} {...useLeave(onLeave)}>
      <Input
        // Another comment, or the choice of a picture, takes the focus: a new field takes it back.
        key={`${id} ${choices}`}
        value={draft.comment}
        placeholder={answered ? `${t('回复')} @${answered}` : t('说点什么...')}
        placeholderColor="#666666"
        confirmType="send"
        focus={focus && isFocused}
        style={s.input}
        onChange={onChange}
        onConfirm={onConfirm}
      />
      {onPicture && (
        <TolvaneUploadContainer
          // One that has been left goes on for the comment it belongs to.
          key={id}
          provider="default"
          accessibilityLabel={t(image ? '更换图片' : '添加图片')}
          containerStyle={[s.picker, isUploading && s.waiting]}
          onBusy={(busy) => {
            if (busy) setChoices(choices + 1);
            onPicture({ id, isUploading: busy });
          }}
          onChange={(key) => onPicture({ id, image: key })}
        >
          {isUploading ? (
            <ActivityIndicator size={pm(14)} color={theme.colors.quiet} />
          ) : (
            <Icon name="picture" size={pm(14)} color={image ? theme.colors.accent : theme.colors.quiet} />
          )}
        </TolvaneUploadContainer>
      )}
    </View>
  );
}

/** Within this time the focus may come back: from the text to the picture, or while the keyboard is asked for again. */
const RETURN_MS = 150;

/** The focus of what stands inside a view, which hears of it too. */
function useLeave(onLeave: Handler) {
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    // The phone's back key closes the keyboard, but leaves the focus in the field. So does an alert, which gives it back.
    const hiding = Keyboard.addListener('keyboardDidHide', () => {
      if (!isAlertOpen()) Keyboard.dismiss();
    });
    return () => {
      hiding.remove();
      clearTimeout(leaving.current);
    };
  }, []);
  const leaveSoon = () => {
    // In a browser an alert takes the focus, and returns it only to where it was.
    leaving.current = setTimeout(() => (isAlertOpen() ? leaveSoon() : onLeave()), RETURN_MS);
  };
  return { onFocus: () => clearTimeout(leaving.current), onBlur: leaveSoon };
}

const useStyles = partStyles((pm) => ({
  none: { padding: pm(20), textAlign: 'center', fontSize: pm(12), color: theme.colors.quiet },
  comment: { paddingHorizontal: pm(10) },
  end: { paddingVertical: pm(15), textAlign: 'center', fontSize: pm(11), color: theme.colors.quiet },

  row: { flexDirection: 'row', gap: pm(8), paddingTop: pm(10) },
  beside: { flex: 1, paddingBottom: pm(10) },
  ruled: { borderBottomWidth: 1, borderBottomColor: theme.colors.hairline },
  /** Of the likes. */
  clear: { paddingRight: pm(32) },
  like: { position: 'absolute', top: 0, right: 0, width: pm(32), alignItems: 'center', gap: pm(2) },
  names: { flexDirection: 'row', alignItems: 'center', gap: pm(3) },
  name: { flexShrink: 1, fontSize: pm(11), color: theme.colors.quiet },
  answers: { flexShrink: 0, fontSize: pm(11) },
  text: { marginTop: pm(3), fontSize: pm(12), lineHeight: pm(18) },
  picture: { width: '100%', marginVertical: pm(5), borderRadius: pm(5) },
  foot: { flexDirection: 'row', alignItems: 'center', gap: pm(12), marginTop: pm(4) },
  quiet: { fontSize: pm(10), color: theme.colors.quiet },
  link: { fontSize: pm(10), color: '#666666' },

  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    width: pm(300),
    height: pm(30),
    paddingLeft: pm(12),
    borderRadius: pm(15),
    backgroundColor: '#f2f2f2',
  },
  input: { flex: 1, height: '100%', fontSize: pm(12) },
  picker: { width: pm(30), height: pm(30), alignItems: 'center', justifyContent: 'center' },
  waiting: { pointerEvents: 'none' },
}));

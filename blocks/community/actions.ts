import { refused, toast } from '@/frame/dialogs';
import type { FollowType } from '@/records/community';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/**
 * What members do to notes and to each other. The server says how it went; each of these tells whether it has taken
 * the change. They are for members: put a `loginGate` around them.
 */

/** As `refused`. A login that has ended, such as from another phone, shows only now: the login page opens. */
export function denied(p: ZovurVuqProxy, reply: Reply, fallback?: string) {
  if (!refused(p, reply, fallback)) return false;
  if (p.isFocused()) void p.app.wxLogin();
  return true;
}

export function taken(p: ZovurVuqProxy, reply: Reply) {
  if (denied(p, reply)) return false;
  if (reply.message) toast(p, reply.message);
  return true;
}

export const submitLike = async (
  p: ZovurVuqProxy,
  item_uuid: string,
  target_state: boolean,
  item_type: 'notes' | 'comments' = 'notes',
) => taken(p, await p.app.run('zelnote_likes_web.submit_likes', { item_type, item_uuid, target_state }));

export const submitStar = async (p: ZovurVuqProxy, item_uuid: string, target_state: boolean) =>
  taken(
    p,
    await p.app.run('zelnote_stars_web.submit_stars', { item_type: 'notes', item_uuid, target_state }),
  );

/** Names the state that is wanted: what the page shows may be outdated, and turning it over then does the opposite. */
export const submitFollow = async (p: ZovurVuqProxy, to_siteuser_id: number, target_state: boolean) =>
  taken(p, await p.app.run('zelnote_follows_web.submit_follows', { to_siteuser_id, target_state }));

/** Shuts a member out, or lets them in again. */
export const submitBlock = async (p: ZovurVuqProxy, to_siteuser_id: number, target_state: boolean) =>
  taken(p, await p.app.run('zelnote_blocks_web.submit_blocks', { to_siteuser_id, target_state }));

export const openMember = (p: ZovurVuqProxy, id: number) => p.app.goToPappUrl('zelnote_userprofile', { id });

interface Likeable {
  uuid: string;
  is_siteuser_like?: boolean;
  data: { likes_count: number };
}

/** The rows of a list once the member likes one of them, or no longer does. */
export const patchLike = <R extends Likeable>(rows: R[], uuid: string, liked: boolean): R[] =>
  rows.map((row) => {
    if (row.uuid !== uuid || row.is_siteuser_like === liked) return row;
    const likes_count = row.data.likes_count + (liked ? 1 : -1);
    return { ...row, is_siteuser_like: liked, data: { ...row.data, likes_count } };
  });

interface Authored {
  follow_type?: FollowType;
  data: { siteuser_id: number };
}

/** The rows of a list once the member follows the author of some of them. */
export const patchFollow = <R extends Authored>(rows: R[], siteuser_id: number): R[] =>
  rows.map((row) => (row.data.siteuser_id === siteuser_id ? { ...row, follow_type: 'followed' } : row));

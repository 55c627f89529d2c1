/** A video as the feed shows it. */
export interface ShortVideoFeedItem {
  id: number;
  uuid: string;
  /** Stored file key or address. */
  video: string;
  summary: string;
  created: string;
  likes_count: number;
  stars_count: number;
  comments_count: number;
  share_count?: number;
  siteuser_id__toone?: { id: number; _hide_mobile_nickname: string; _display_avatar: string | null } | null;
  /** "contain" shows the whole frame; otherwise the frame covers the page. */
  _resize_mode?: string;
  /** "follow" while the member could still follow the author. */
  _follow_type: string;
  _is_siteuser_like?: boolean;
  _is_siteuser_star?: boolean;
}

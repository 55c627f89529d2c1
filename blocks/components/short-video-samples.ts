import type { ShortVideoFeedItem } from '@/records/short-video';

/** Fills a feed that has been given no videos. */
export const sampleVideos: ShortVideoFeedItem[] = Array.from({ length: 50 }, (_, i) => ({
  id: 1000 + i,
  uuid: '',
  video: '',
  summary: '美好的一天从短视频开始',
  created: '2024-03-23T11:58:46.175296',
  likes_count: 1000 + i,
  stars_count: i,
  comments_count: i,
  siteuser_id__toone: { id: i, _hide_mobile_nickname: '小视频', _display_avatar: '' },
  _resize_mode: i % 8 === 7 ? 'contain' : 'cover',
  _follow_type: 'follow',
  _is_siteuser_like: false,
  _is_siteuser_star: false,
}));

import { bag } from '@/web-pages/blocks';
import { icons } from '@/web-pages/icons';

/**
 * The gallery scrolls sideways and snaps, as each picture fills the width and may not shrink. The
 * rule with `:not([hidden])` draws a line above a link only if an earlier link beside it is not
 * hidden: when the first of three is hidden, the second has no line and the third has one. A
 * pressed action has its icon filled in the accent color.
 */
export const css = `
  .slide { padding: 0 0 7rem; }
  .card { border-radius: 0; }
  .summary { margin-top: 0.8rem; }
  .gallery { display: flex; overflow-x: auto; scroll-snap-type: x mandatory; }
  .gallery img { flex: none; width: 100%; height: 24rem; scroll-snap-align: start; }
  .avatar { width: 3.6rem; height: 3.6rem; border-radius: 50%; }
  .file { width: 100%; margin-top: 0.8rem; padding-top: 0.8rem; border-top-width: 1px; }
  .link { margin: 0; }
  .link:not([hidden]) ~ .link { border-top-width: 1px; }
  .action { flex: 1; justify-content: center; height: 3.5rem; }
  .action[aria-pressed=true] svg { color: var(--accent); fill: currentColor; }
`;

/** Leads to a page about the same work. */
const link = (icon: string, label: string, bindings: { if: string; onclick: string }) =>
  bag('<button class="card row link">', bindings, [
    bag(icon),
    bag(`<span class="wide">${label}</span>`),
    bag(icons.chevron),
  ]);

/**
 * The gallery falls back to the cover, but the link to all pictures tests `image_list` itself, so
 * a work with a cover alone shows one picture and no link. In the bar, mark and count are separate
 * values: a tap on a work with 4 likes fills the heart at once, and the 4 changes only when the
 * load that follows has ended.
 */
export const blocks = [
  bag('<div>', { if: 'item' }, [
    bag('<div class="gallery">', { items: '@computed.pictures' }, (picture) =>
      bag('<img alt="">', { picture: picture('key'), onclick: 'openPicture' }),
    ),
    bag('<section class="card">', {}, [
      bag('<div class="row">', {}, [
        bag('<h1 class="title wide">', { text: 'item.data.name' }),
        bag('<b class="accent">', { text: '@computed.price' }),
      ]),
      bag('<p class="quiet">', { text: '@computed.code' }),
      bag('<p class="summary">', { text: 'item.data.summary' }),
    ]),
    bag('<section class="card row">', { if: 'item.data.siteuser_id__toone' }, [
      bag('<img class="avatar" alt="">', { picture: 'item.data.siteuser_id__toone._display_avatar' }),
      bag('<p class="wide line">', { text: '@computed.author' }),
      bag('<span class="quiet">', { text: '@computed.others' }),
    ]),
    bag('<section class="card">', { if: 'item.data.video.length' }, [
      bag('<h2 class="title">视频</h2>'),
      bag('<div>', { items: 'item.data.video' }, (video) =>
        bag('<button class="row file">', { onclick: 'openVideo' }, [
          bag(icons.play),
          bag('<span class="wide line">', { text: video('name') }),
          bag(icons.chevron),
        ]),
      ),
    ]),
    link(icons.picture, '全部图片', { if: 'item.data.image_list.length', onclick: 'openPictures' }),
    link(icons.download, '内容与附件下载', { if: '@computed.files', onclick: 'openFiles' }),
    link(icons.phone, '联系作者', { if: '@computed.canCall', onclick: 'openAuthor' }),
    bag('<footer class="bar">', {}, [
      bag(
        '<button class="row action" aria-label="收藏">',
        { ariaPressed: 'item.data.is_favorite', onclick: 'follow' },
        [
          bag(icons.star),
          bag('<span>', { text: 'item.data.tomany__essay_favorite__essay_uuid__aggs.count' }),
        ],
      ),
      bag(
        '<button class="row action" aria-label="点赞">',
        { ariaPressed: 'item.data.is_like', onclick: 'like' },
        [bag(icons.heart), bag('<span>', { text: 'item.data.tomany__like__essay_uuid__aggs.count' })],
      ),
      bag('<p class="row action quiet">', {}, [
        bag(icons.eye),
        bag('<span>', { text: 'item.data.tomany__glance__essay_uuid__aggs.count' }),
      ]),
    ]),
  ]),
];

import type { Handlers } from '@/dev-server/session';

export const favouriteOperations = {
  'zelstar_star_web.get_status': (item, { member, favourites }) =>
    member !== null && favourites.of(member).where(item).all().length > 0,

  'zelstar_star_web.submit': ({ target_state, name, vuqhref, ...item }, { member, favourites }) => {
    favourites.of(member).where(item).toggle(target_state, { name, vuqhref });
    return { message: target_state ? '收藏成功' : '已取消收藏' };
  },
} satisfies Partial<Handlers>;

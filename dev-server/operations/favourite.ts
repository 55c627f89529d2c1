import type { Handlers } from '@/dev-server/session';

export const favouriteOperations = {
  'zelstar_star_web.get_status': (item, { member, favourites }) =>
    member !== null && favourites.of(member).where(item).all().length > 0,

  'zelstar_star_web.submit': ({ target_state, name, vuqhref, ...item }, { member, favourites }) => {
    const own = favourites.of(member).where(item);
    for (const { id } of own.all()) own.remove(id);
    if (target_state) own.create({ name, vuqhref, ...item, siteuser_id: member!.id });
    return { message: target_state ? '收藏成功' : '已取消收藏' };
  },
} satisfies Partial<Handlers>;

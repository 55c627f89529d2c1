/** Asks a list for the first record that fits: `p.app.run('prize_web.list', firstOf({ uuid }))`. */
export const firstOf = <Filters>(filters: Filters) => ({
  aggs: {},
  limit: 1,
  offset: 0,
  filters,
  order_by: [],
});

/** The tenant's modules that are on. */
export const modules = [
  'zelaccount',
  'zeladdress',
  'zelapplyd',
  'zelbaidu',
  'zelcard',
  'zelcheckin',
  'zelcomplaint',
  'zelcoupon',
  'zelcred',
  'zelcredit',
  'zelhelp',
  'zelkill',
  'zelnews',
  'zelnote',
  'zelorder',
  'zelprod',
  'zelpsp',
  'zeltech',
  'zelterms',
  'zeltuan',
] as const;

/**
 * Each key puts what it concerns in front of the switch: zelcoupon_allow_share concerns zelcoupon.
 * Only the import of addresses from WeChat is off.
 */
export const settings = {
  zeladdress_is_open_wechat_import: false,
  zelcharge_is_open_charge: true,
  zelcoupon_allow_share: true,
  zelcredit_allow_send_to_siteuser: true,
};

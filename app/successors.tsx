/*
 * Redirects older pages to the ones that replaced them. A table maps each old name to a new one,
 * with changes to the query where the new page is asked differently. `hasSuccessor` tells whether
 * a slug is in the table, and `SuccessorScreen`, mounted under the old route, reads the entry
 * again and puts the new page in its place.
 */
import { useLayoutEffect } from 'react';

import type { PageName } from '@/config/pages';
import type { ScreenProps } from '@/frame/define-screen';
import { goToPage } from '@/runtime/href';

/**
 * A bare name passes the query on unchanged; the pair adds entries or, with `undefined`, blanks
 * one out.
 */
type Successor = PageName | [page: PageName, query: Record<string, string | undefined>];

/** The pages that have taken the place of older ones, with what they are asked for differently. */
const successors: Partial<Record<PageName, Successor>> = {
  addressbooklist: 'zeladdress_list',
  afterpay: 'zelorder_afterpay',
  category: 'zelprod_list',
  charge: 'zelcharge_charge',
  checkout: 'zelprod_checkout',
  checkout_receipt: ['zelpiao_receiptlist', { type: 'select' }],
  commentdetail: 'zelreview_detail',
  commentedit: 'zelreview_create',
  commentlist: 'zelreview_list',
  couponlist: 'zelcoupon_list',
  couponselect: 'zelcoupon_select',
  credithistory: 'zelcredit_history',
  detail: 'zelprod_detail',
  favorite: 'zelstar_list',
  feedbackdetail: 'zelhelp_feedbackdetail',
  // Its `uuid` names a topic that the newer page does not have.
  feedbackform: ['zelhelp_feedbackcreate', { uuid: undefined }],
  feedbackhistory: 'zelhelp_feedbacklist',
  feedbacklist: 'zelhelp_feedbackcreate',
  list: 'zelprod_list',
  mergetermsdetail: 'zelterms_detail',
  mergetermslist: 'zelterms_list',
  mycoupon: 'zelcoupon_mycoupon',
  orderdetail: 'zelorder_orderdetail',
  orderlist: 'zelorder_orderlist',
  originalglance: ['zelnote_userfriends', { tab: 'follows' }],
  payment: 'zelorder_payment',
  pshop: 'zelpsp_pshop',
  pshopapply: 'zelpsp_apply',
  pshoporder: 'zelpsp_order',
  pshopproductlist: 'zelprod_psplist',
  pshopshare: 'zelpsp_shareb',
  pshopsharetarget: 'zelpsp_sharetarget',
  pshopuser: 'zelpsp_userb',
  pshopwalletitem: 'zelcharge_walletitem',
  pshopwithdraw: 'zelpsp_withdraw',
  pshopwithdrawlist: 'zelpsp_withdrawlist',
  receiptedit: 'zelpiao_receiptedit',
  receiptlist: 'zelpiao_receiptlist',
  refundapply: 'zelorder_refundapply',
  refunddelivery: 'zelorder_refunddelivery',
  refunddetail: 'zelorder_refunddetail',
  refundlist: 'zelorder_refundlist',
  search: 'zelprod_search',
  searchresult: 'zelprod_searchresult',
  siteuser_bindmobile: 'zelaccount_bindmobile',
  siteuser_password: 'zelaccount_password',
  siteuser_setting: 'zelaccount_settings',
  tocommentlist: 'zelreview_toreview',
};

const PREFIX = 'app_kelvora-';

/**
 * Accepts slugs with or without the prefix: `app_kelvora-detail` and `detail` both give
 * `zelprod_detail`. A page that is not listed gives `undefined`.
 */
const successorOf = (slug: string) => successors[slug.replace(PREFIX, '') as PageName];

export const hasSuccessor = (slug: string) => successorOf(slug) !== undefined;

/** Stands for a page that has a successor: opens that one in its own place. */
export function SuccessorScreen({ route: { name, params }, navigation }: ScreenProps) {
  // Before anything is drawn.
  useLayoutEffect(() => {
    // Wrapping and flattening brings both forms to a pair; for a bare name `query` is `undefined`,
    // which spreads to nothing. The `!` relies on this screen being used only for slugs that
    // passed `hasSuccessor`.
    const [page, query] = [successorOf(name)!].flat() as [PageName, object?];
    // The table's query comes last and wins: `checkout_receipt?type=manage` arrives as
    // `zelpiao_receiptlist` with `type` `select`. `redirectTo` replaces this route, so the way
    // back does not lead here and redirect again.
    goToPage(navigation, PREFIX + page, { ...params, ...query }, { redirectTo: true });
  }, [name, params, navigation]);
  return null;
}

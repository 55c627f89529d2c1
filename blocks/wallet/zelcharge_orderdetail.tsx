/*
 * Builds the recharge order page from the shared order detail screen, in brief form.
 */
import { orderDetailScreen } from '@/blocks/shared/order/order-detail';

export const ScreenAppkelvorazelchargeorderdetail = orderDetailScreen({ brief: true });

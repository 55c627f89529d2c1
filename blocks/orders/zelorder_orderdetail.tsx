/*
 * Sets up the shared order detail screen under its own type.
 */
import { orderDetailScreen } from '@/blocks/shared/order/order-detail';

export const ScreenAppkelvorazelorderorderdetail = orderDetailScreen({ type: '538621', forward: true });

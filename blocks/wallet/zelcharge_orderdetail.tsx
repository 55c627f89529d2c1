import { orderDetailScreen } from '@/blocks/shared/order/order-detail';

export const ScreenAppkelvorazelchargeorderdetail = orderDetailScreen({ type: '0', brief: true });

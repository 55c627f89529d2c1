/*
 * Gives the page its one handler, which leads back through `navigateBack`.
 */
import { storeOf } from '@/web-pages/page-code';

export const workflowStoreOptionsFactory = storeOf<object>((vuq) => ({ back: () => vuq.navigateBack() }));

/**
 * The server's operations by name: each is a function type from its arguments to its result.
 * Every area adds its own in the file of its records:
 *
 *     declare module '@/records/operations' {
 *       interface Operations {
 *         'coupon.list': (query: ListQuery) => Page<Coupon>;
 *       }
 *     }
 */
export interface Operations {}

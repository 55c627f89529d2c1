/** What every reply may carry; an "error" status comes with its reason. */
export interface Reply {
  status?: string;
  message?: string;
  message_type?: string;
  /** Made by the app: the server itself has not answered, so nobody knows whether it did what it was asked for. */
  unanswered?: boolean;
}

/** A stored record of the server; `data` holds the fields of its kind. */
export interface ServerRecord<D> {
  id: number;
  uuid: string;
  created: string;
  data: D;
}

export interface Page<R> extends Reply {
  objects: R[];
  meta: { offset: number; total_count: number };
}

export interface ListQuery {
  limit: number;
  offset: number;
  /** Conditions by "data__" + field + optional "__" + lookup; null sets no condition. */
  filters?: Record<string, unknown>;
  /** Sort keys, or their comma-separated text; empty leaves the order to the server. */
  order_by?: string | string[];
  aggs?: Record<string, unknown>;
}

/** `errMsg` is the operation's name followed by ":ok", or by ":fail " and a reason. */
export interface WxResult {
  errMsg: string;
}

import type { TraceEntry } from '@/records/parcel';

/** The way of a parcel, oldest step first. It names no places, so that it fits every address. */
export const parcelTrace: TraceEntry[] = [
  { AcceptTime: '2026-03-02 16:42:10', AcceptStation: '快递员陈师傅已揽收' },
  { AcceptTime: '2026-03-02 20:15:33', AcceptStation: '快件已到达寄件地中转场' },
  { AcceptTime: '2026-03-02 20:15:33', AcceptStation: '快件已从寄件地中转场发出，准备发往收件地中转场' },
  { AcceptTime: '2026-03-03 02:48:57', AcceptStation: '快件已到达收件地中转场' },
  { AcceptTime: '2026-03-03 07:31:04', AcceptStation: '快件已到达派件营业点' },
  { AcceptTime: '2026-03-03 08:20:46', AcceptStation: '快件正在派送途中，请保持电话畅通' },
  { AcceptTime: '2026-03-03 10:05:12', AcceptStation: '已签收，签收人：前台代收。感谢您的使用' },
];

import type { TraceEntry } from '@/records/parcel';

/** The way of a parcel from Shanghai to Hangzhou, oldest step first. */
export const parcelTrace: TraceEntry[] = [
  { AcceptTime: '2026-03-02 16:42:10', AcceptStation: '【上海市】上海松江九亭营业点已揽收，揽投员：陈师傅' },
  { AcceptTime: '2026-03-02 20:15:33', AcceptStation: '【上海市】快件已到达上海松江中转场' },
  {
    AcceptTime: '2026-03-02 20:15:33',
    AcceptStation: '【上海市】快件已从上海松江中转场发出，准备发往杭州萧山中转场',
  },
  { AcceptTime: '2026-03-03 02:48:57', AcceptStation: '【杭州市】快件已到达杭州萧山中转场' },
  { AcceptTime: '2026-03-03 07:31:04', AcceptStation: '【杭州市】快件已到达杭州西湖文三路营业点' },
  { AcceptTime: '2026-03-03 08:20:46', AcceptStation: '【杭州市】快件正在派送途中，请保持电话畅通' },
  { AcceptTime: '2026-03-03 10:05:12', AcceptStation: '【杭州市】已签收，签收人：前台代收。感谢您的使用' },
];

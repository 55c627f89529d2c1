/*
 * Builds the messages that members have left with enterprises. People are listed by enterprise in
 * two groups, and the group decides is_onsale.
 */
import { createTable, sampleUuid } from '@/dev-server/record-store';
import { siteuserId, type PersonName } from '@/dev-server/samples/people';

interface StoredLeaveMessage {
  enterprise_uuid: string;
  siteuser_id: number;
  /**
   * True for those in the paid group, false for the locked ones.
   */
  is_onsale: boolean;
}

/** Who has left their number with whom; those on the left are paid for. */
const callers: Record<string, [paid: PersonName[], locked: PersonName[]]> = {
  // One more than a page holds.
  绿源科技有限公司: [
    [
      '周小满',
      '沈亦舟',
      '高翔',
      '唐小雨',
      '梁晨',
      '赵雪',
      '苏禾',
      '方知有',
      '江晚',
      '孟川',
      '陆知微',
      '宋词',
    ],
    ['周子轩', '欧阳静怡', '阿布都热依木·买买提', '林间有鹿', ''],
  ],
  青禾农业有限公司: [['顾清和'], ['许南乔', '老陈喝茶']],
  拾光影像有限公司: [['温故'], ['叶知秋', '秦朗']],
};

/**
 * Locked ones come before paid ones within each enterprise. The key joins enterprise and person,
 * and Object.fromEntries keeps one record for a key, so a person listed twice with the same
 * enterprise would leave a single message.
 */
const leaveMessages = Object.entries(callers).flatMap(([enterprise, [paid, locked]]) =>
  [...locked, ...paid].map((person): [string, StoredLeaveMessage] => [
    `${enterprise}：${person}`,
    {
      enterprise_uuid: sampleUuid('enterprise', enterprise),
      siteuser_id: siteuserId(person),
      is_onsale: paid.includes(person),
    },
  ]),
);

export const leaveMessageTables = () => ({
  leaveMessages: createTable('leavemessage', Object.fromEntries(leaveMessages)),
});

import { MASK, maskSecrets } from '@/network/mask';

test('hides tokens, passwords and the numbers of cards at any depth, and leaves the original alone', () => {
  const date = new Date();
  const value = {
    'X-App-Token': 'secret',
    'X-App-Need-Refresh-Token': 'true',
    'x-app-need-refresh-token': 'true',
    siteuser_token: null,
    members: [{ password1: 'secret', idNum: '330106', name: '张三', date }, { Password: '' }],
    payout: { account_number: '6222020000001234567', alipay_account: '13800000001', account_name: '林晓' },
    receipt: { bank: '杭州银行', account: '571900000010' },
    uploads: [
      { OSSAccessKeyId: 'secret', policy: 'secret', signature: 'secret', key: 'a.png' },
      { post_form: { 'q-signature': 'secret' } },
    ],
    tokens: { qiniu: 'secret' },
    url: 'http://host/file.pdf?e=1&token=secret&from=http%3A%2F%2Fhost%3Ftoken%3Dsecret',
  };
  const original = structuredClone(value);

  expect(maskSecrets(value)).toEqual({
    'X-App-Token': MASK,
    'X-App-Need-Refresh-Token': 'true',
    'x-app-need-refresh-token': 'true',
    siteuser_token: null,
    members: [{ password1: MASK, idNum: MASK, name: '张三', date }, { Password: '' }],
    payout: { account_number: MASK, alipay_account: MASK, account_name: '林晓' },
    receipt: { bank: '杭州银行', account: MASK },
    uploads: [{ OSSAccessKeyId: MASK, policy: MASK, signature: MASK, key: 'a.png' }, { post_form: MASK }],
    tokens: MASK,
    url: `http://host/file.pdf?e=1&token=${MASK}&from=http%3A%2F%2Fhost%3Ftoken%3D${MASK}`,
  });
  expect(value).toEqual(original);
});

test('a record that holds itself is hidden like any other', () => {
  const record: Record<string, unknown> = { token: 'secret' };
  record.self = record;
  const masked = maskSecrets(record) as typeof record;
  expect(masked.token).toBe(MASK);
  expect(masked.self).toBe(masked);
});

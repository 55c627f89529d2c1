import { MASK, maskSecrets } from '@/api/mask';

test('hides what is named a token or a password, at any depth, and leaves the original alone', () => {
  const date = new Date();
  const value = {
    'X-App-Token': 'secret',
    'X-App-Need-Refresh-Token': 'true',
    'x-app-need-refresh-token': 'true',
    siteuser_token: null,
    members: [{ password1: 'secret', name: '张三', date }, { Password: '' }],
    tokens: { qiniu: 'secret' },
  };
  const original = structuredClone(value);

  expect(maskSecrets(value)).toEqual({
    'X-App-Token': MASK,
    'X-App-Need-Refresh-Token': 'true',
    'x-app-need-refresh-token': 'true',
    siteuser_token: null,
    members: [{ password1: MASK, name: '张三', date }, { Password: '' }],
    tokens: MASK,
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

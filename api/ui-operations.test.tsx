import { fireEvent, render, screen } from '@testing-library/react-native';

import { CustomShowModalSibling } from '@/api/overlays/custom-modal';
import { saveImageToPhotosAlbum, shareToWechat } from '@/api/ui-operations';
import { albumPermission, askAlbumPermission, saveToAlbum } from '@/platform/photo-album';
import { WeChat } from '@/platform/wechat';

jest.mock('@/platform/photo-album');

describe('saving a picture', () => {
  beforeEach(() => {
    jest.spyOn(console, 'log').mockReturnValue();
    jest.mocked(albumPermission).mockResolvedValue('granted');
    jest.mocked(askAlbumPermission).mockResolvedValue(true);
    jest.mocked(saveToAlbum).mockReset();
  });

  test.each([
    ['u/p/a.png', 'png'],
    ['u/p.2024/a', 'jpg'],
    ['https://example.com/a.jpeg?name=b.gif', 'jpeg'],
    ['https://example.com', 'jpg'],
    ['oss://aliyun_oss/u/a.webp?domain=files.example.com', 'webp'],
  ])('names %s a .%s file', async (filePath, extension) => {
    expect(await saveImageToPhotosAlbum({ filePath })).toEqual({ errMsg: 'saveImageToPhotosAlbum:ok' });
    expect(saveToAlbum).toHaveBeenCalledWith(
      expect.stringMatching(/^http/),
      expect.stringMatching(new RegExp(`^\\d+\\.${extension}$`)),
    );
  });

  test('explains itself before the system asks, and takes no for an answer', async () => {
    render(<CustomShowModalSibling />);
    jest.mocked(albumPermission).mockResolvedValue('undetermined');
    jest.mocked(askAlbumPermission).mockClear();
    const answer = saveImageToPhotosAlbum({ filePath: 'u/a.png' });
    await screen.findByText('是否允许 App 保存照片到相册？');
    fireEvent.press(screen.getByText('取消'));
    expect(await answer).toEqual({ errMsg: '请授权权限保存到相册' });
    expect(askAlbumPermission).not.toHaveBeenCalled();
  });

  test('answers every failure', async () => {
    jest.spyOn(console, 'error').mockReturnValue();
    jest.mocked(saveToAlbum).mockRejectedValueOnce(new Error('offline'));
    const failure = { errMsg: 'saveImageToPhotosAlbum:fail' };
    expect(await saveImageToPhotosAlbum({ filePath: 'u/a.png' })).toEqual(failure);
    expect(await saveImageToPhotosAlbum({ filePath: '' })).toEqual(failure);

    jest.mocked(askAlbumPermission).mockResolvedValueOnce(false);
    expect(await saveImageToPhotosAlbum({ filePath: 'u/a.png' })).toEqual({ errMsg: '授权失败' });
  });
});

test('nothing but a share reaches WeChat', async () => {
  const signIn = jest.spyOn(WeChat, 'sendAuthRequest');
  const share = shareToWechat as (operation: string, request: object) => Promise<unknown>;
  await expect(share('sendAuthRequest', {})).rejects.toThrow('sendAuthRequest');
  expect(signIn).not.toHaveBeenCalled();
});

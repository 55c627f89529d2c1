/** What a storage service tells of a file that it has taken. */
export interface UploadData {
  key: string;
  name?: string;
  url?: string;
  /** In pixels; only pictures have one, and not every service tells it. */
  imageInfo?: { width: number; height: number };
}

/** The server's record of a stored file. */
export interface PagestaticRecord {
  id: number;
  key: string;
  data: UploadData;
}

/** Where a file goes at Tencent COS, and the signed fields that go with it. */
export interface CosUpload {
  config: { url: string; key: string; post_form: Record<string, string> };
  pagestatic: { id: number };
}

/** The same for Aliyun OSS. */
export interface OssUpload {
  config: {
    url: string;
    key: string;
    OSSAccessKeyId: string;
    policy: string;
    signature: string;
    callback: string;
  };
}

export interface QiniuUpload {
  id: number;
  key: string;
  _token: string;
}

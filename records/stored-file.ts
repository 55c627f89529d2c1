/** What a storage service tells of a file that it has taken. */
export interface UploadData {
  id?: number;
  key: string;
  name?: string;
  url?: string;
  /** In bytes; a form may put a text such as "1.5 KB" in its place. */
  size?: number | string;
  /** In bytes. */
  fsize?: number;
  /** "image" for a picture. */
  type?: string;
  /** "video/mp4" and the like. */
  mimeType?: string;
  /** In pixels; only pictures have one, and not every service tells it. */
  imageInfo?: { width: number; height: number };
}

/** The server's record of a stored file. */
export interface PagestaticRecord {
  id: number;
  key: string;
  data: UploadData;
}

/** A file in the list of some record: either of the two above. */
export type FileEntry = Partial<UploadData> & { data?: Partial<UploadData> };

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

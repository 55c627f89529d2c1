import type { UploadData } from '@/records/stored-file';

/** A picture or video in a list. */
export interface MediaEntry {
  type: 'image' | 'video';
  /** Stored file key or address. */
  value: string;
  /** Stored file key of a video's cover. */
  poster?: string;
  name?: string;
  url?: string;
  /** What the storage service told when the file was uploaded. */
  data?: UploadData;
}

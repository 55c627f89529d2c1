import { randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import { Refusal } from '@/dev-server/protocol';
import type { PagestaticRecord } from '@/records/stored-file';

interface Upload {
  record: PagestaticRecord;
  /** What the form that brings the file has to say. */
  fields: Record<string, string>;
  file?: File;
}

/** The files that the app has stored, and those that it has announced. */
export class Uploads {
  private all: Upload[] = [];

  add(filename: unknown, fields: Record<string, string> = {}): Upload {
    const name = String(filename);
    const key = `uploads/${randomUUID()}${/\.\w+$/.exec(name)?.[0] ?? ''}`;
    const record = { id: this.all.length + 1, key, data: { key, name } };
    const upload = { record, fields: { ...fields, key } };
    this.all.push(upload);
    return upload;
  }

  announcedWith(fields: object): Upload | undefined {
    return this.all.find((upload) => isDeepStrictEqual(upload.fields, fields));
  }

  /** The record of a file that has come. */
  stored(id: unknown): PagestaticRecord {
    const upload = this.all.find(({ record, file }) => file && record.id === id);
    if (!upload) throw new Refusal('文件尚未上传');
    return upload.record;
  }

  file(key: string): File | undefined {
    return this.all.find(({ record }) => record.key === key)?.file;
  }
}

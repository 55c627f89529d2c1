import { useLayoutEffect, useRef, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { chooseFiles, type FileChoice } from '@/blocks/components/choose-files';
import { usePage } from '@/frame/page-context';
import { uploadFile } from '@/network/upload';
import type { DeviceFile } from '@/platform/form-file';
import type { UploadData } from '@/records/stored-file';
import { Press } from '@/toolkit/views/press';

interface Props extends FileChoice {
  /** Where the files are stored; "default" leaves it to the tenant. */
  provider?: string;
  /** Once for each stored file: its key, then what the storage service tells of it. */
  onChange?: (key: string) => void;
  onResponse?: (data: UploadData) => void;
  /** Once at the end, when any file was stored. */
  onResponseAll?: (all: UploadData[]) => void;
  /** True once files are chosen, false when the last of them is stored or lost. */
  onBusy?: (busy: boolean) => void;
  /** Whole percents of the file that is on its way. */
  onProgress?: (percent: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** For content that has no text. */
  accessibilityLabel?: string;
  children?: ReactNode;
}

/** Lets its children be tapped to choose files and store them, one after another. */
export function TolvaneUploadContainer(props: Props) {
  const { p, work } = usePage();
  // The screen goes on while a file is on its way: what is reported must reach the handlers of that moment.
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });

  const store = async (file: DeviceFile) => {
    try {
      return await uploadFile(file, props.provider, undefined, (percent) =>
        latest.current.onProgress?.(percent),
      );
    } catch (error) {
      console.error('uploadFile', error);
      p.alert('文件上传失败！');
      return undefined;
    }
  };
  const isChoosing = useRef(false);
  const press = async () => {
    if (isChoosing.current) return;
    isChoosing.current = true;
    const files = await chooseFiles(p, props);
    isChoosing.current = false;
    if (!files.length) return;
    work.uploads++;
    latest.current.onBusy?.(true);
    const all: UploadData[] = [];
    try {
      for (const file of files) {
        const record = await store(file);
        if (!record) continue;
        latest.current.onChange?.(record.key);
        latest.current.onResponse?.(record.data);
        all.push(record.data);
      }
    } finally {
      work.uploads--;
      latest.current.onBusy?.(false);
    }
    if (all.length) latest.current.onResponseAll?.(all);
  };
  return (
    <Press
      accessibilityLabel={props.accessibilityLabel}
      style={props.containerStyle}
      onClick={() => void press()}
    >
      {props.children}
    </Press>
  );
}

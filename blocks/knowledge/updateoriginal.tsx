/*
 * Draws the page for changing a stored work and ties its fields to the store. Nothing of the form
 * shows before the work, the member, the products and the categories are there. From then on plain
 * fields write into state.formData through set, and uploads, rows, sending and resetting go
 * through store actions. Small views at the end draw the notice, the attachments and the upload
 * bar, each from what it is handed.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { BoxedInput } from '@/blocks/components/boxed-input';
import { ProgressBar } from '@/blocks/components/progress-bar';
import { FormPage } from '@/blocks/shared/form/form-page';
import { FileRow } from '@/blocks/shared/page/file-row';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { UploadData } from '@/records/stored-file';
import { theme } from '@/toolkit/theme';
import { Popup } from '@/toolkit/views/popup';
import { Txt } from '@/toolkit/views/text';

import { isComplete, isEnterprise } from './essay-form';
import { fileSize } from './file-size';
import {
  AuthorRows,
  CategoryCards,
  FormCard,
  KnowledgeRows,
  OptionRows,
  SubmitBar,
  YES_NO,
} from './form-parts';
import { CoverTiles, MediaTiles, UploadTile } from './media-tiles';
import { updateOriginalStore, type UpdateOriginalState } from './updateoriginal.store';

/**
 * The needs name what render reads without a null check. The notice from config is left out of
 * them on purpose of its use: it is optional, so a failed load of it does not hold the form back.
 */
export const ScreenAppkelvoraupdateoriginal = defineScreen<UpdateOriginalState>()({
  type: '184435',
  needs: ['formData', 'member', 'essay_products', 'essay_categorys'],
  workflowStoreOptionsFactory: updateOriginalStore,

  // Pictures and video exclude each other through what is drawn: each card appears only while the
  // other list is empty. With both empty the member sees both and may choose; after one picture is
  // added the video card goes, and it returns once that picture is removed. Knowledge and authors
  // are drawn for members who are not an enterprise. A knowledge suggestion shows the name of a
  // work but puts its code into the row.
  render: ({ state, on, set }) => {
    // The index marks the row with open suggestions for knowledge and authors together. A progress
    // of null means that no upload is running. The popup opens from 0 up to just below 100, so
    // unlike the page for new works it is there from the very start of an upload. The percentage
    // falls back to 0 because the bar takes a plain number even while the popup is closed.
    const { formData, config, index, progress } = state;
    // Both are lists by now, even for a work stored without them, because loading puts empty ones
    // in; their length can be read directly.
    const { images, video } = formData;
    // The title is asked for on top of isComplete. An empty name makes this an empty string, which
    // counts as false, so the bar gets no handler and a tap sends nothing.
    const canSubmit = isComplete(formData) && formData.name;
    return (
      <>
        <FormPage bar={<SubmitBar onSubmit={canSubmit ? on('submit') : undefined} onClear={on('clear')} />}>
          {config?.uploadrelue && <Rules>{config.uploadrelue}</Rules>}
          <CategoryCards
            form={formData}
            products={state.essay_products}
            categories={state.essay_categorys}
            onProduct={on('chooseProduct')}
            onCategory={on('chooseCategory')}
          />
          <FormCard required title="添加标题" hint="<10个字">
            <BoxedInput value={formData.name} placeholder="请输入标题" onChange={set('formData.name')} />
          </FormCard>
          {formData.essayc?.data.is_pay && (
            <FormCard required title="添加价格">
              <BoxedInput type="digit" value={formData.price} onChange={set('formData.price')} />
            </FormCard>
          )}
          <FormCard required title="上传封面图" hint="尺寸比例为1:1,建议600*600">
            <CoverTiles
              image={formData.image}
              zovurAccept="ActionSheet:Images"
              onBusy={on('watchUpload')}
              onProgress={on('showProgress')}
              onChange={set('formData.image')}
            />
          </FormCard>
          <FormCard required title="是否可下载">
            <OptionRows
              columns={2}
              options={YES_NO}
              value={formData.is_active}
              onChange={set('formData.is_active')}
            />
          </FormCard>
          {!video.length && (
            <FormCard required title="上传多图(图片与视频二选一)" hint="图片尺寸320*160">
              <MediaTiles kind="image" files={images} onRemove={on('removeEntry', 'images')}>
                <UploadTile
                  icon="picture"
                  label="选择图片"
                  zovurAccept="ActionSheet:Images"
                  onResponseAll={on('addFiles', 'images')}
                />
              </MediaTiles>
            </FormCard>
          )}
          {!images.length && (
            <FormCard required title="上传视频" hint="上传视频格式为 mp4,视频尺寸320*160">
              <MediaTiles kind="video" files={video} onRemove={on('removeEntry', 'video')}>
                <UploadTile
                  icon="upload"
                  label="选择视频"
                  zovurAccept="ActionSheet:Videos"
                  onBusy={on('watchUpload')}
                  onProgress={on('showProgress')}
                  onResponseAll={on('addFiles', 'video')}
                />
              </MediaTiles>
            </FormCard>
          )}
          <FormCard title="附件上传" hint="附件最大不能超过100MB">
            <Attachments files={formData.urllist}>
              <UploadTile
                icon="document"
                label="选择文件"
                zovurAccept="DocumentPicker"
                onResponseAll={on('replaceAttachments')}
              />
            </Attachments>
          </FormCard>
          {!isEnterprise(state) && (
            <>
              <KnowledgeRows
                label="知识"
                names={formData.essay_list}
                open={index}
                suggestions={state.essaylist.map(({ id, data }) => ({
                  id,
                  text: data.name,
                  value: data.code,
                }))}
                onAdd={on('addRow', 'essay_list')}
                onType={on('typeName', 'essay_list')}
                onTake={on('takeName', 'essay_list')}
                onDelete={on('removeEntry', 'essay_list')}
              />
              <AuthorRows
                names={formData.list}
                suggested={state.memberlist}
                open={index}
                onAdd={on('addRow', 'list')}
                onType={on('typeName', 'list')}
                onTake={on('takeName', 'list')}
                onDelete={on('removeEntry', 'list')}
              />
            </>
          )}
        </FormPage>
        <Popup
          position="center"
          value={progress !== null && progress < 100}
          onValueChange={on('watchUpload')}
        >
          <UploadProgress percent={progress ?? 0} />
        </Popup>
      </>
    );
  },
});

/** What to know before an upload. */
function Rules({ children }: { children: string }) {
  // The text comes from the config and is passed through t like the fixed title. The caller draws
  // this view only when that text is not empty.
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.rules}>
      <Txt style={s.rulesTitle}>{t('上传须知')}</Txt>
      <Txt style={s.rulesText}>{t(children)}</Txt>
    </View>
  );
}

/** Pictures show themselves, other files their names; the children stand behind the last picture. */
function Attachments({ files, children }: { files: UploadData[]; children: ReactNode }) {
  // Splits the files by their type field and not by the ending of their name. A file without a
  // type therefore lands among the named rows.
  const isPicture = ({ type }: UploadData) => type === 'image';
  // Named files come first, whatever their place in the list, and pictures follow. The tiles get
  // no onRemove, so a single attachment cannot be taken out here; choosing files again replaces
  // the whole list. The picker is passed in as children and stays visible when there are no files.
  return (
    <>
      {files
        .filter((file) => !isPicture(file))
        .map(({ key, name, size }) => (
          <FileRow key={key} name={name} note={fileSize(size)} />
        ))}
      <MediaTiles kind="image" files={files.filter(isPicture)}>
        {children}
      </MediaTiles>
    </>
  );
}

/**
 * Takes a percentage but hands the bar a fraction: 40 becomes 0.4.
 */
function UploadProgress({ percent }: { percent: number }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.progress}>
      <ProgressBar currentProgress={percent / 100} showSlider />
      <Txt style={s.caption}>{t('上传进度')}</Txt>
    </View>
  );
}

/**
 * Sizes go through pm so that they scale together, and the radius of the popup card is taken from
 * the theme. The notice has only its lower corners rounded, and its white text relies on the brand
 * colour behind it.
 */
const useStyles = partStyles((pm) => ({
  rules: {
    gap: pm(5),
    padding: pm(15),
    borderBottomLeftRadius: pm(10),
    borderBottomRightRadius: pm(10),
    backgroundColor: theme.colors.brand,
  },
  rulesTitle: { fontSize: pm(13), fontWeight: 'bold', color: '#ffffff' },
  rulesText: { fontSize: pm(11), lineHeight: pm(17), color: '#ffffff' },

  progress: {
    width: pm(220),
    gap: pm(10),
    padding: pm(20),
    borderRadius: pm(theme.radius),
    backgroundColor: theme.colors.card,
  },
  caption: { textAlign: 'center', fontSize: pm(11), color: theme.colors.quiet },
}));

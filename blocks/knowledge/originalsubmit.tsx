/*
 * Draws the page on which a new work is filed and ties its fields to the store. Plain fields write
 * straight into state.formData through set, while uploads, rows, sending and emptying go through
 * store actions named with on. The cards shown follow from the state: the chosen category decides
 * about the price, the kind of member about contribution, knowledge and authors. A popup with a
 * ring lies over the form while an upload is on its way.
 */
import { View } from 'react-native';

import { BoxedInput } from '@/blocks/components/boxed-input';
import { ProgressRing } from '@/blocks/components/progress-ring';
import { FormPage } from '@/blocks/shared/form/form-page';
import { TextBox } from '@/blocks/shared/form/text-box';
import { IconButton } from '@/blocks/shared/page/button';
import { FileRow } from '@/blocks/shared/page/file-row';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Popup } from '@/toolkit/views/popup';
import { Txt } from '@/toolkit/views/text';

import { isComplete, isEnterprise, type EssayFormState } from './essay-form';
import {
  AuthorRows,
  CategoryCards,
  FormCard,
  KnowledgeRows,
  OptionRows,
  SubmitBar,
  SuggestRows,
  YES_NO,
} from './form-parts';
import { CoverTiles, MediaTiles, UploadTile } from './media-tiles';
import { originalSubmitStore } from './originalsubmit.store';

export const ScreenAppkelvoraoriginalsubmit = defineScreen<EssayFormState>()({
  type: '279944',
  // The kind of member is not asked for until the categories are there, so the title stays blank
  // at first instead of showing the wrong one of the two.
  navBar: ({ state }) => ({
    title: state.essay_categorys ? (isEnterprise(state) ? '企业资料' : '个人原创') : '',
    headerBackgroundColor: theme.colors.page,
  }),
  needs: ['formData', 'member', 'essay_products', 'essay_categorys'],
  workflowStoreOptionsFactory: originalSubmitStore,

  // The submit bar gets no handler until isComplete accepts the form, so a tap before that sends
  // nothing. The file picker for attachments is drawn only while urllist is empty, and the trash
  // button on a file clears the whole list, because removeAttachments is given no key. Knowledge
  // suggestions show the name but hand over the code, so a row that took one holds a code such as
  // YC2025 with four more digits.
  render: ({ state, on, set }) => {
    // One index serves the knowledge rows and the author rows alike as the mark of where
    // suggestions are open. It may be null, as may progress; neither is listed in needs, so the
    // code below has to cope with that. The popup opens for progress above 1 and below 100: 40
    // shows the ring, while null, 1 and 100 keep it closed.
    const { formData, index, progress } = state;
    // A form without models counts as one with no links, and the card for links is drawn only when
    // there is at least one row.
    const { models = [] } = formData;
    // Decides about three cards at once: contribution, knowledge and authors. An enterprise sees
    // none of them, yet their values remain in the form and con is still checked when it is sent.
    const isPersonal = !isEnterprise(state);
    return (
      <>
        <FormPage
          bar={<SubmitBar onSubmit={isComplete(formData) ? on('submit') : undefined} onClear={on('clear')} />}
        >
          <CategoryCards
            form={formData}
            products={state.essay_products}
            categories={state.essay_categorys}
            onProduct={on('chooseProduct')}
            onCategory={on('chooseCategory')}
          />
          {formData.essayc?.data.is_pay && (
            <FormCard required title="添加价格">
              <BoxedInput type="digit" value={formData.price} onChange={set('formData.price')} />
            </FormCard>
          )}
          {isPersonal && (
            <FormCard required title="添加贡献值">
              <BoxedInput type="number" value={formData.con} onChange={set('formData.con')} />
            </FormCard>
          )}
          <FormCard required title="上传封面图" hint="尺寸比例为16:9">
            <CoverTiles
              image={formData.image}
              zovurAccept="ImagePicker:Images"
              onChange={set('formData.image')}
            />
          </FormCard>
          <FormCard title="添加简介" hint="<10个字">
            <TextBox rows={2} value={formData.summary ?? ''} onChange={set('formData.summary')} />
          </FormCard>
          <FormCard required title="内容是否可下载">
            <OptionRows
              columns={2}
              options={YES_NO}
              value={formData.is_onsale}
              onChange={set('formData.is_onsale')}
            />
          </FormCard>
          <FormCard required title="上传视频" hint="上传视频格式为 mp4,视频尺寸16:9">
            <MediaTiles kind="video" files={formData.video} onRemove={on('removeEntry', 'video')}>
              <UploadTile
                icon="upload"
                label="选择视频"
                zovurAccept="ImagePicker:Videos"
                onBusy={on('watchUpload')}
                onProgress={on('showProgress')}
                onResponseAll={on('addFiles', 'video')}
              />
            </MediaTiles>
          </FormCard>
          <FormCard title="附件上传" hint="附件最大不能超过100MB">
            {formData.urllist.map(({ key, name, size }) => (
              <FileRow key={key} name={name} note={size}>
                <IconButton icon="trash" label="删除附件" onClick={on('removeAttachments')} />
              </FileRow>
            ))}
            {!formData.urllist.length && (
              <UploadTile
                icon="document"
                label="选择文件"
                zovurAccept="DocumentPicker"
                onResponseAll={on('addAttachment')}
              />
            )}
          </FormCard>
          {isPersonal && (
            <KnowledgeRows
              label="添加资料或知识编码"
              names={formData.essay_list}
              open={index}
              suggestions={state.essaylist.map(({ id, name, data }) => ({
                id,
                text: name,
                value: data.code,
              }))}
              onAdd={on('addRow', 'essay_list')}
              onType={on('typeName', 'essay_list')}
              onTake={on('takeName', 'essay_list')}
              onDelete={on('removeEntry', 'essay_list')}
            />
          )}
          {models.length > 0 && (
            <SuggestRows
              title="添加3D/2D模型链接"
              add="新增3D/2D模型"
              icon="link"
              label="添加3D模型/2D模型"
              rows={models}
              onAdd={on('addRow', 'models')}
              onType={on('typeLink')}
              onDelete={on('removeEntry', 'models')}
            />
          )}
          {isPersonal && (
            <AuthorRows
              names={formData.list}
              suggested={state.memberlist}
              open={index}
              onAdd={on('addRow', 'list')}
              onType={on('typeName', 'list')}
              onTake={on('takeName', 'list')}
              onDelete={on('removeEntry', 'list')}
            >
              <Thanks />
            </AuthorRows>
          )}
        </FormPage>
        <Popup
          position="center"
          value={progress !== null && progress > 1 && progress < 100}
          onValueChange={on('watchUpload')}
        >
          <UploadProgress percent={progress} />
        </Popup>
      </>
    );
  },
});

/**
 * Stands below the author rows as their child; the page for changing a work draws the same rows
 * without it.
 */
function Thanks() {
  const { t } = usePage();
  return <Txt style={useStyles().thanks}>{t('谢谢')}</Txt>;
}

/**
 * Accepts null because the popup is given its content even while it is closed and no upload is
 * running. The number lies on top of the ring, and the percent sign is nested in the same text so
 * that both share one baseline.
 */
function UploadProgress({ percent }: { percent: number | null }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.progress}>
      <ProgressRing value={percent} color="#ffeb3b" bgColor="#F8F8F8" radius={180} swidth={30} />
      <View style={s.figures}>
        <Txt style={s.percent}>
          {percent}
          <Txt style={s.sign}>%</Txt>
        </Txt>
        <Txt style={s.caption}>{t('资料/知识上传中')}</Txt>
      </View>
    </View>
  );
}

/**
 * Sizes go through pm, colours come from the theme. The figures are taken out of the layout with
 * an absolute position but no offsets, so it is the centring on progress that puts them in the
 * middle of the ring. Without alignItems and justifyContent there, they would move to a corner.
 */
const useStyles = partStyles((pm) => ({
  thanks: { textAlign: 'right', fontSize: pm(11), color: theme.colors.quiet },
  progress: {
    width: pm(320),
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: pm(20),
    backgroundColor: theme.colors.card,
  },
  figures: { position: 'absolute', alignItems: 'center' },
  percent: { fontSize: pm(48) },
  sign: { fontSize: pm(14), color: theme.colors.quiet },
  caption: { fontSize: pm(10), color: theme.colors.quiet },
}));

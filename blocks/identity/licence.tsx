/*
 * Builds pages that fill a form from photos of the two sides of a licence, and holds the step that
 * has the server read one photo. The stored key of a new photo goes to uploadImage, which has it
 * read and lays the result over formData. The rows show that same formData and write corrections
 * back through handleChange. Photos are read one after the other, so each result is merged into
 * the form that the one before left behind.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { DateRow } from '@/blocks/components/date-row';
import { TextRow } from '@/blocks/components/text-row';
import { FormPage } from '@/blocks/shared/form/form-page';
import { PhotoField } from '@/blocks/shared/form/photo-field';
import { ListCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { refused, withLoading } from '@/frame/dialogs';
import { inTurn } from '@/frame/guards';
import type { Tap } from '@/frame/types';
import type { PhotoSide, Recognised } from '@/records/identity';
import type { Operations } from '@/records/operations';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import type { IconName } from '@/toolkit/views/icon';

/** What the server reads in a stored photo; nothing when it cannot, which the member is told. */
export async function recognise(
  p: ZovurVuqProxy,
  key: string,
  read: (url: string) => Promise<Reply & { resData?: Recognised }>,
  fallback: string,
) {
  // Both ways of failing end in undefined: a reply that came but is refused goes through refused,
  // while a lost one throws and lands in the catch.
  try {
    const reply = await withLoading(p, () => read(qiniu(key)));
    return refused(p, reply, fallback) ? undefined : reply.resData;
  } catch {
    // No toast: when the next photo is waiting already, its loading would take the toast's place.
    p.alert('提示', '网络异常，照片未能识别，请重新上传');
    // Returning instead of throwing lets the caller finish normally, so a photo that waits behind
    // this one still gets its turn.
    return undefined;
  }
}

interface State {
  /** Stored file keys. */
  front_image: string | null;
  back_image: string | null;
  /**
   * Begins empty and grows with what is read or typed, so the value of a row is undefined until
   * then.
   */
  formData: Recognised;
}

/**
 * Ties each operation to the name under which it takes the side, so a page cannot pair one with
 * the argument of the other.
 */
type Reading =
  | { operation: 'zelbaidu_ocr.idcard'; sideKey: 'id_card_side' }
  | { operation: 'zelbaidu_ocr.vehicle_license'; sideKey: 'vehicle_license_side' };

type Licence = Reading & {
  type: string;
  icon: IconName;
  /** What each photo has to show. */
  sides: Record<PhotoSide, string>;
  /** Labels by field. */
  rows: Record<string, string>;
  /** The fields that are chosen from a calendar. */
  dates?: readonly string[];
};

/** Dates may come with a time. */
const withoutTimes = (read: Recognised = {}) =>
  Object.fromEntries(
    Object.entries(read).map(([field, value]) => [
      field,
      field.includes('_date') ? value?.slice(0, 10) : value,
    ]),
  );

/** A page that reads photos of both sides of a licence into a form, which the member can correct. */
export const defineLicenceScreen = ({ operation, sideKey, ...licence }: Licence) =>
  defineScreen<State>()({
    type: licence.type,

    workflowStoreOptionsFactory: (p) => ({
      actions: {
        onCreateState: () => ({ front_image: null, back_image: null, formData: {} }),

        uploadImage: inTurn(async ({ state, commit }, { context, data: key }: Tap<PhotoSide, string>) => {
          // Either front or back. It is sent under sideKey, for example as id_card_side: 'front',
          // and also picks the fallback message.
          const side = context.eventData;
          const read = await recognise(
            p,
            key,
            (url) =>
              p.app.run(operation, { url, [sideKey]: side } as Parameters<Operations[typeof operation]>[0]),
            side === 'front' ? '操作错误(action16)' : '操作错误(action24)',
          );
          // The form is taken after the wait, not before it, or what was typed during the reading
          // would be lost. Fields that were read win over typed ones, and the others stay. A
          // failed reading adds no fields, so the form keeps its values. Dates are cut to ten
          // characters: 2035-01-01 00:00:00 becomes 2035-01-01.
          commit('setState', { 'state.formData': { ...state.formData, ...withoutTimes(read) } });
        }),

        // Serves text rows and date rows alike; the name of the field comes with the event, as
        // bound in render.
        handleChange({ state, commit }, { context, data: text }: Tap<string, string>) {
          const field = context.eventData;
          console.log('[handleChange#action30] 打印', field);
          commit('setState', { 'state.formData': { ...state.formData, [field]: text } });
        },
      },
    }),

    createStyles: (pm) => ({
      photos: { flexDirection: 'row', justifyContent: 'space-between' },
      label: { width: pm(85) },
    }),

    // The two image keys stay behind in the rest object, where the photo fields find them as
    // front_image and back_image.
    render: ({ state: { formData, ...state }, on, set, s, t }) => (
      <FormPage bar={null}>
        <ListCard title="证件图片">
          <View style={s.photos}>
            {(['front', 'back'] as const).map((side) => (
              <PhotoField
                key={side}
                label={licence.sides[side]}
                icon={licence.icon}
                image={state[`${side}_image`]}
                fop="e,300,191"
                width={135}
                height={86}
                onChange={set(`${side}_image`, 'uploadImage', side)}
              />
            ))}
          </View>
        </ListCard>
        <ListCard title="个人信息">
          {Object.entries(licence.rows).map(([field, label]) => {
            const row = {
              label: t(label),
              labelStyle: s.label,
              value: formData[field],
              onChange: on('handleChange', field),
            };
            // A licence that lists no dates gets text inputs throughout, as the optional call then
            // gives undefined.
            return licence.dates?.includes(field) ? (
              <DateRow key={field} {...row} placeholder={t(`选择${label}`)} />
            ) : (
              <TextRow key={field} {...row} mode="input" placeholder={t(`请输入${label}`)} />
            );
          })}
        </ListCard>
      </FormPage>
    ),
  });

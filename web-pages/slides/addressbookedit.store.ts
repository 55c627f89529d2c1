/*
 * Keeps the state of a form that creates an address, or edits the one named in the query. Loading
 * on show brings the language, the region tree and any existing record in one commit. The chosen
 * region is stored as a single code, form.adcode; the three region lists and their selected values
 * are derived from it by walking the tree. Pasted text is sent for recognition after a pause in
 * typing and fills gaps in the form. Saving checks the fields, writes the record and returns to
 * the page before.
 */
import { busyGuard, once, wait } from '@/frame/guards';
import type { Tap, Typed } from '@/frame/types';
import type { AddressForm, RecognisedAddress } from '@/records/old-shop';
import type { RegionNode } from '@/records/region';
import { recordOf, showToMembers, type MembersOnly, storeOf } from '@/web-pages/page-code';
import { fileUrl } from '@/web-pages/runtime/server';

/**
 * Both languages need the same keys, since the template looks texts up by name and the type of
 * langMap is taken from the Chinese set.
 */
const texts = {
  cn: {
    name: '收货人',
    name_prompt: '请填写收货人姓名',
    sex: '称呼',
    male: '先生',
    female: '女士',
    mobile: '手机号码',
    mobile_prompt: '请填写手机号码',
    region: '收货地区',
    region_prompt: '请选择地区',
    choose: '请选择',
    detail: '详细地址',
    detail_prompt: '请填写详细地址',
    tag: '标签',
    tags: ['家', '公司', '学校'],
    custom: '自定义',
    is_default: '默认地址',
    paste: '粘贴整段地址，自动识别姓名、电话和地址',
    not_recognised: '地址解析失败',
    save: '保存',
    saved: '保存成功',
    failed: '保存失败',
    notice: '提示',
  },
  en: {
    name: 'Name',
    name_prompt: 'Enter the receiver’s name',
    sex: 'Title',
    male: 'Mr',
    female: 'Ms',
    mobile: 'Mobile',
    mobile_prompt: 'Enter a mobile number',
    region: 'Region',
    region_prompt: 'Choose a region',
    choose: 'Choose',
    detail: 'Address',
    detail_prompt: 'Enter street and door',
    tag: 'Tag',
    tags: ['Home', 'Work', 'School'],
    custom: 'Other',
    is_default: 'Default',
    paste: 'Paste a whole address to fill in the form',
    not_recognised: 'No address found',
    save: 'Save',
    saved: 'Saved',
    failed: 'Not saved',
    notice: 'Notice',
  },
};

interface State extends MembersOnly {
  lang: AddressForm['lang'];
  /**
   * Null until loading has ended; the form is not drawn before that.
   */
  langMap: typeof texts.cn | null;
  provinces: RegionNode[];
  /**
   * The three omitted fields are worked out when the form is saved.
   */
  form: Omit<AddressForm, 'lang' | 'address' | 'position'>;
  /**
   * A tag in the member's own words. Choosing a listed tag clears it, and typing here clears
   * form.tag, so the two do not compete.
   */
  customTag: string;
  /** A text to take the address from. */
  pasted: string;
}

/**
 * The regions that the chosen code leads through, from the whole country down: the code of a district begins with that
 * of its city, and this with that of its province.
 */
function chosenRegions({ provinces, form: { adcode } }: State) {
  const path: RegionNode[] = [];
  // The walk starts from a made-up root whose children are the provinces, so the path has at least
  // one entry. If the tree held 44, 4403 and 440305, the code 4403 would give the root, 44 and
  // 4403.
  let region: RegionNode | undefined = { code: '', name: '', children: provinces };
  while (region) {
    path.push(region);
    // The walk ends where no child's code begins the chosen one, or where a region has no
    // children.
    region = region.children?.find(({ code }) => adcode.startsWith(code));
  }
  return path;
}

/**
 * The root counts too: root, province, city and district make 4.
 */
const isDistrict = ({ length }: RegionNode[]) => length === 4;

/** The regions to choose from at a level; the first entry takes the choice back. */
const regions = (level: number) => (_: object, state: State) => {
  // Level 0 is the root, so level 1 lists the cities of the chosen province. Without a province
  // there is no parent, and the list holds just its first entry.
  const parent = chosenRegions(state)[level];
  // The first entry carries the parent's own code: among the cities of 44 it writes 44, which
  // drops city and district together.
  return [{ code: parent?.code ?? '', name: state.langMap?.choose }, ...(parent?.children ?? [])];
};
/**
 * Gives the code to show as selected at a level. When the choice stops at the parent, it falls
 * back to the parent's code, which is that of the list's first entry: with 44 chosen, citiesCode
 * is 44.
 */
const chosenCode = (level: number) => (_: object, state: State) => {
  const path = chosenRegions(state);
  return (path[level + 1] ?? path[level])?.code ?? '';
};

/** What can be chosen for a field, each with what it writes. */
const choices =
  (field: 'sex' | 'tag', list: (langMap: typeof texts.cn) => { name: string; value: string }[]) =>
  (_: object, { langMap, form }: State) =>
    langMap && list(langMap).map((choice) => ({ ...choice, field, isChosen: form[field] === choice.value }));
/**
 * What a tapped choice hands over; isChosen tells how it stood before the tap.
 */
type Choice = { field: 'sex' | 'tag'; value: string; isChosen: boolean };

/**
 * The template forms the names of the region values from the level, as in cities and citiesCode,
 * so each pair has to keep matching names.
 */
export const computed = {
  provinces: regions(0),
  cities: regions(1),
  counties: regions(2),
  provincesCode: chosenCode(0),
  citiesCode: chosenCode(1),
  countiesCode: chosenCode(2),
  sexes: choices('sex', ({ male, female }) => [
    { name: male, value: 'male' },
    { name: female, value: 'female' },
  ]),
  tags: choices('tag', ({ tags }) => tags.map((name) => ({ name, value: name }))),
};

/**
 * One of these characters anywhere in the name is enough: 王姐 gives female.
 */
const FEMALE = /[女姐妹英妈婶姨奶]/;

/** What a text says fills only what nobody has filled in yet, but for the region. */
function filledIn(form: State['form'], found: RecognisedAddress, isRegion: boolean): State['form'] {
  const name = form.name || found.person;
  return {
    ...form,
    name,
    sex: FEMALE.test(name) ? 'female' : 'male',
    mobile: form.mobile || found.phonenum,
    detail: form.detail || found.detail,
    adcode: isRegion ? found.county_code : form.adcode,
  };
}

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => {
  const { addressbook_uuid } = vuq.query;
  // Numbers the edits of the pasted text, so that a waiting call can tell whether a newer one has
  // come.
  let changes = 0;

  async function loadRegions() {
    const { data } = await vuq.fetch<{ object: { json: RegionNode[] } }>('post/ptools/async_request', {
      url: fileUrl('regions.json'),
      method: 'GET',
    });
    return data.object.json;
  }
  async function loadAddress(): Promise<State['form'] | undefined> {
    // Without a uuid the page makes a new address, and the form keeps its initial values.
    if (!addressbook_uuid) return undefined;
    const { data } = recordOf(await vuq.app.run('addressbook_web.get', { uuid: addressbook_uuid }));
    // Takes only the form's own fields, because saving spreads the whole form into what it sends.
    const { name, sex, mobile, adcode, detail, tag, is_default } = data;
    return { name, sex, mobile, adcode, detail, tag, is_default };
  }

  return {
    onCreateState: () => ({
      lang: 'cn',
      langMap: null,
      provinces: [],
      form: { name: '', sex: 'secret', mobile: '', adcode: '', detail: '', tag: '', is_default: false },
      customTag: '',
      pasted: '',
      isVisitor: false,
    }),

    ...showToMembers<State>(
      vuq,
      // A later show changes nothing that somebody has typed.
      once(async ({ commit }) => {
        // If one of the three fails, nothing is committed, so the form never appears half loaded.
        const [lang, provinces, address] = await Promise.all([vuq.getLang(), loadRegions(), loadAddress()]);
        const own = lang.startsWith('en') ? 'en' : 'cn';
        // A stored tag that the current language does not list goes into the free field: 公司 is a
        // listed tag in Chinese but a custom one in English.
        const isOwnTag = !texts[own].tags.includes(address?.tag ?? '');
        commit('setState', {
          'state.lang': own,
          'state.langMap': texts[own],
          'state.provinces': provinces,
          ...(address && {
            'state.form': { ...address, tag: isOwnTag ? '' : address.tag },
            'state.customTag': isOwnTag ? address.tag : '',
          }),
        });
      }),
    ),

    choose({ state, commit }, { context }: Tap<Choice>) {
      const { field, value, isChosen } = context.eventData;
      // Tapping a chosen tag again takes it back; a title can only be exchanged for the other.
      const chosen = isChosen && field === 'tag' ? '' : value;
      commit('setState', {
        'state.form': { ...state.form, [field]: chosen },
        ...(field === 'tag' && { 'state.customTag': '' }),
      });
    },
    /** Whoever writes a tag means it, whatever was chosen before. */
    writeTag({ commit }) {
      commit('setState', { 'state.form.tag': '' });
    },
    // Serves all three lists, since each writes the same code. Picking another province therefore
    // also clears the city and the district.
    chooseRegion({ commit }, { data }: Typed) {
      commit('setState', { 'state.form.adcode': data.detail.value });
    },
    toggleDefault({ state, commit }) {
      commit('setState', { 'state.form.is_default': !state.form.is_default });
    },

    /** Waits until nothing has been typed for a moment. */
    async recogniseLater({ state, dispatch }) {
      // Edits at 0 and 300 ms lead to one request, at 800 ms: the first call wakes at 500 ms and
      // finds a newer number.
      const change = ++changes;
      await wait(500);
      if (change === changes && state.pasted.trim()) await dispatch('recognise');
    },
    async recognise({ state, commit }) {
      const { data: found } = await vuq.fetch<RecognisedAddress>('post/baidu_aip/call_api', {
        account: 'company',
        cls: 'AipNlp',
        name: 'address',
        kwargs: { text: state.pasted },
      });
      // The text goes once an answer has come, even one without an address; a failed request
      // leaves it for another try.
      commit('setState', { 'state.pasted': '' });
      if (!found.city && !found.detail) {
        await vuq.showToast({ title: state.langMap!.not_recognised });
        return;
      }
      // Tries the recognised code against the region tree first. It replaces the chosen region
      // only if it leads down to a district.
      const place = chosenRegions({ ...state, form: { ...state.form, adcode: found.county_code } });
      commit('setState', { 'state.form': filledIn(state.form, found, isDistrict(place)) });
    },

    save: busyGuard(async ({ state }) => {
      const { lang, langMap, form, customTag } = state;
      const region = chosenRegions(state);
      const t = langMap!;
      // Holds the prompt of the first gap, in the order name, detail, mobile, region, or false
      // when nothing is missing.
      const missing =
        (!form.name && t.name_prompt) ||
        (!form.detail && t.detail_prompt) ||
        (!form.mobile && t.mobile_prompt) ||
        (!isDistrict(region) && t.region_prompt);
      if (missing) return void vuq.alert(t.notice, missing);

      // Joins only the names of the regions; street and door stay in the detail field.
      const address = region
        .map(({ name }) => name)
        .join(' ')
        .trim();
      const data: AddressForm = { ...form, tag: form.tag || customTag, lang, address, position: '' };
      const { status, message } = addressbook_uuid
        ? await vuq.app.run('addressbook_web.update', { ...data, addressbook_uuid })
        : await vuq.app.run('addressbook_web.create', data);
      // The page stays open with the form as it was, so the member can save again.
      if (status === 'error') {
        await vuq.showToast({ title: message || t.failed, duration: 1500 });
        return;
      }
      await vuq.showToast({ title: t.saved, duration: 500 });
      // Gives the message its 500 ms before the page closes.
      await wait(500);
      vuq.navigateBack();
    }),
  };
});

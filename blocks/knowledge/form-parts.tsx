/*
 * Draws the pieces of a form for an essay: titled question cards, rows of options, growing lists
 * of text rows with suggestions, and the bar that submits or clears. None of the pieces keeps
 * state of its own: values come in as props and taps or typing go out through callbacks, so
 * whoever renders them has to pass the new value back before it shows. The author and knowledge
 * rows are the same `SuggestRows` with different words, and the category cards are two `FormCard`s
 * around `OptionRows`. Fixed labels go through `t` at the place where they are drawn or are handed
 * on untranslated.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { BoxedInput } from '@/blocks/components/boxed-input';
import { SendButton } from '@/blocks/shared/form/form-page';
import { Tick } from '@/blocks/shared/form/tick';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { EssayCategory, EssayForm, EssayShare } from '@/records/knowledge';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import type { EssayFormState } from './essay-form';

interface FormCardProps {
  title: string;
  required?: boolean;
  /**
   * Leave it out for a card without one; the check is against undefined, so an empty string still
   * draws an empty text.
   */
  hint?: string;
  children: ReactNode;
}

/** One question of the form. */
export function FormCard({ hint, ...card }: FormCardProps) {
  const { t } = usePage();
  const s = useStyles();
  // Title, `required` and children go through untouched. Without a hint `end` is false, which
  // React draws as nothing.
  return <ListCard {...card} end={hint !== undefined && <Txt style={s.hint}>{t(hint)}</Txt>} />;
}

interface OptionRowsProps<Id> {
  /**
   * Ids have to differ within one list: they serve as React keys, after `String` has turned true
   * and false into "true" and "false".
   */
  options: readonly { id: Id; name: string }[];
  /**
   * Null or undefined ticks no row, as the comparison with the ids is strict.
   */
  value: Id | null | undefined;
  /**
   * Not called for the row that is chosen already, so a choice can be changed here but not taken
   * back.
   */
  onChange: (id: Id) => void;
  /**
   * Sets the width of a row: 1 gives 100%, 2 gives 50%, and further rows wrap below.
   */
  columns?: 1 | 2;
}

/**
 * Works like a group of radio buttons. `Id` is taken from the options, so a question with boolean
 * ids such as `YES_NO` gets a real boolean in `onChange` and not a text.
 */
export function OptionRows<Id extends string | boolean>(props: OptionRowsProps<Id>) {
  const { options, value, onChange, columns = 1 } = props;
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.options}>
      {options.map(({ id, name }) => (
        <Press
          key={String(id)}
          style={[s.option, { width: `${100 / columns}%` }]}
          onClick={id === value ? undefined : () => onChange(id)}
        >
          <Tick on={id === value} size={14} />
          <Txt lines={1} style={s.optionText}>
            {t(name)}
          </Txt>
        </Press>
      ))}
    </View>
  );
}

/** Whether others may download the work. */
export const YES_NO = [
  { id: true, name: '是' },
  { id: false, name: '否' },
];

interface CategoryCardsProps {
  /**
   * Read for the two chosen uuids alone; the cards change nothing in it.
   */
  form: EssayForm;
  products: readonly { uuid: string; name: string }[];
  categories: readonly ServerRecord<EssayCategory>[];
  /** Both get the uuid of the chosen one. */
  onProduct: (uuid: string) => void;
  /**
   * Choosing a product does not clear the category here. If the categories depend on the product,
   * the owner of the form has to see to that in `onProduct`.
   */
  onCategory: (uuid: string) => void;
}

/**
 * Brings two shapes into the `{ id, name }` of `OptionRows`: a product has its name at the top, a
 * category is a server record and has it under `data`.
 */
export const CategoryCards = ({ form, products, categories, onProduct, onCategory }: CategoryCardsProps) => (
  <>
    <FormCard required title="产品分类" hint="一级分类">
      <OptionRows
        options={products.map(({ uuid, name }) => ({ id: uuid, name }))}
        value={form.essayp_uuid_uuid}
        onChange={onProduct}
      />
    </FormCard>
    <FormCard required title="知识分类" hint="二级分类">
      <OptionRows
        options={categories.map(({ uuid, data }) => ({ id: uuid, name: data.name }))}
        value={form.essay_category_uuid}
        onChange={onCategory}
      />
    </FormCard>
  </>
);

interface SuggestRowsProps {
  title: string;
  add: string;
  onAdd: Handler;
  icon: IconName;
  /** Stands above each row, with its number. */
  label: string;
  /**
   * The texts alone; a row is known by its place, and the callbacks speak of it by that index,
   * counted from 0.
   */
  rows: readonly string[];
  /**
   * Gets the whole new text of the row, not just the typed character.
   */
  onType: (typed: { index: number; text: string }) => void;
  /**
   * Called at once on a tap, without a question first.
   */
  onDelete: (index: number) => void;
  /** The row that has suggestions below it. */
  open?: number | null;
  /** A chosen one puts its `value` into the row, or its text. */
  suggestions?: { id: number; text: string; value?: string }[];
  /**
   * Gets the value but not the row. The owner knows which one is meant from `open`, since
   * suggestions stand below that row and no other.
   */
  onTake?: (value: string) => void;
  /** Stands below the rows. */
  children?: ReactNode;
}

/** A card of rows to type into, as many as the member wants. */
export function SuggestRows({ title, add, onAdd, rows, children, ...row }: SuggestRowsProps) {
  // Rows are keyed by their place, because texts change while typing and may be empty or equal.
  // When the first of three goes, its key passes to the second text and the last key disappears; a
  // row therefore must not hold state that belongs to its text.
  return (
    <ListCard
      title={title}
      end={
        <Button height={22} color={theme.colors.brand} onClick={onAdd}>
          {add}
        </Button>
      }
    >
      {rows.map((text, index) => (
        <SuggestRow key={index} {...row} index={index} text={text} />
      ))}
      {children}
    </ListCard>
  );
}

/**
 * What `SuggestRows` hands on to a row unchanged. A new prop of the card itself has to be left out
 * here and taken from the spread there.
 */
type RowProps = Omit<SuggestRowsProps, 'title' | 'add' | 'onAdd' | 'rows' | 'children'>;

/**
 * One numbered row: index 0 with the label "作者" reads "作者(1)". The suggestions are drawn when
 * `open` equals the index, so null or undefined opens none. A tapped suggestion hands over its
 * `value`, or its text if that is null or missing; an empty string counts as a value and is handed
 * over as it is.
 */
function SuggestRow(props: RowProps & { index: number; text: string }) {
  // The empty default lets an open row without suggestions draw nothing instead of failing on
  // `map`.
  const { icon, label, index, text, onType, onDelete, open, suggestions = [], onTake } = props;
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.row}>
      <View style={s.rowHead}>
        <Icon name={icon} size={pm(14)} color={theme.colors.quiet} />
        <Txt style={s.small}>{`${t(label)}(${index + 1})`}</Txt>
      </View>
      <View style={s.rowLine}>
        <View style={s.rowField}>
          <BoxedInput value={text} onChange={(typed) => onType({ index, text: typed })} />
          {open === index &&
            suggestions.map((one) => (
              <Press key={one.id} style={s.suggestion} onClick={() => onTake?.(one.value ?? one.text)}>
                <Txt lines={1} style={s.small}>
                  {t(one.text)}
                </Txt>
              </Press>
            ))}
        </View>
        <Press style={s.delete} onClick={() => onDelete(index)}>
          <Txt style={s.red}>{t('删除')}</Txt>
        </Press>
      </View>
    </View>
  );
}

/**
 * What authors and knowledge have in common. The names come as records and become plain texts
 * through `nameOf`.
 */
type NameRowsProps = Pick<
  SuggestRowsProps,
  'open' | 'onAdd' | 'onType' | 'onTake' | 'onDelete' | 'children'
> & { names: EssayShare[] };

const nameOf = ({ name }: EssayShare) => name;

/**
 * The suggestions get no `value`, so a tap hands the member's name to `onTake`; the id serves as
 * the key and goes no further.
 */
export const AuthorRows = ({
  names,
  suggested,
  ...row
}: NameRowsProps & { suggested: EssayFormState['memberlist'] }) => (
  <SuggestRows
    {...row}
    title="添加作者"
    add="新增作者"
    icon="user"
    label="作者"
    rows={names.map(nameOf)}
    suggestions={suggested.map(({ id, data }) => ({ id, text: data.name }))}
  />
);

/**
 * Here label and suggestions come from outside, so a suggestion may show one text and put another
 * `value` into the row.
 */
export const KnowledgeRows = ({
  names,
  ...row
}: NameRowsProps & Pick<SuggestRowsProps, 'label' | 'suggestions'>) => (
  <SuggestRows {...row} title="添加资料或知识编码" add="新增知识" icon="document" rows={names.map(nameOf)} />
);

interface SubmitBarProps {
  /** Left out while the form lacks something. */
  onSubmit?: Handler;
  /**
   * Runs straight from the tap; a question before the data goes would have to be asked by the
   * caller.
   */
  onClear: Handler;
}

/**
 * A single prop decides both looks and effect: without `onSubmit` the button is grey and has no
 * handler, so the two cannot disagree.
 */
export function SubmitBar({ onSubmit, onClear }: SubmitBarProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <BottomBar>
      <SendButton
        width={230}
        height={36}
        color={onSubmit ? theme.colors.brand : '#cccccc'}
        onClick={onSubmit}
      >
        上传原创
      </SendButton>
      <Press style={s.clear} onClick={onClear}>
        <Txt style={s.red}>{t('清空数据')}</Txt>
      </Press>
    </BottomBar>
  );
}

/**
 * Can stand below the components that use it, because they call it while rendering, when the whole
 * module has run.
 */
const useStyles = partStyles((pm) => ({
  hint: { textAlign: 'right', fontSize: pm(10), color: theme.colors.quiet },

  options: { flexDirection: 'row', flexWrap: 'wrap' },
  option: { flexDirection: 'row', alignItems: 'center', gap: pm(6), minHeight: pm(28) },
  optionText: { flexShrink: 1, fontSize: pm(12) },

  row: { gap: pm(5) },
  rowHead: { flexDirection: 'row', alignItems: 'center', gap: pm(5) },
  small: { fontSize: pm(11) },
  rowLine: { flexDirection: 'row', alignItems: 'flex-start' },
  rowField: { flex: 1 },
  suggestion: {
    justifyContent: 'center',
    minHeight: pm(32),
    paddingHorizontal: pm(8),
    backgroundColor: '#f2f2f2',
  },
  delete: { justifyContent: 'center', height: pm(32), paddingLeft: pm(12) },
  red: { fontSize: pm(12), color: theme.colors.brand },
  clear: { justifyContent: 'center', height: pm(36) },
}));

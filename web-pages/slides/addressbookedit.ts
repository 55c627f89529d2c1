/*
 * Describes the address form as nested bags whose bindings name state, computed values and
 * handlers of the page's store. Small builders derive several bindings from one field name, so a
 * name used here has to exist under the same spelling in the texts, the form or the computed
 * values. Text inputs write straight into the state, while choices, regions and the switch go
 * through handlers.
 */
import { bag } from '@/web-pages/blocks';
import { loginPrompt } from '@/web-pages/login-prompt';

/**
 * The knob of the switch moves by its left margin: 4rem of track less 1.6rem of knob and a 0.2rem
 * gap leaves 2.2rem when checked.
 */
export const css = `
  .slide { padding-bottom: 8rem; }
  .field { display: flex; align-items: center; min-height: 4rem; border-bottom-width: 1px; }
  .field > :first-child { flex: none; width: 6.2rem; }
  .field > input, .field > select { flex: 1; min-width: 0; height: 4rem; }
  .field > select { padding-right: 0.5rem; text-overflow: ellipsis; }
  .choice { padding: 0.3rem 1rem; border: 1px solid var(--page); border-radius: 1.5rem; background: var(--page); }
  .choice[aria-pressed=true] { border-color: var(--accent); background: #fff3f4; color: var(--accent); }
  .field > .custom { height: 2.6rem; margin-left: 0.8rem; }
  .paste { width: 100%; height: 6rem; resize: none; }
  .field > .switch { flex: none; width: 4rem; height: 2rem; margin-left: auto; border-radius: 1rem; background: #ccc; }
  .switch::before { content: ''; display: block; width: 1.6rem; height: 1.6rem; margin: 0.2rem; border-radius: 50%; background: #fff; }
  .field > .switch:checked { background: var(--accent); }
  .switch:checked::before { margin-left: 2.2rem; }
`;

const label = (name: string) => bag('<span>', { text: `langMap.${name}` });

/**
 * For mobile this binds langMap.mobile, form.mobile and langMap.mobile_prompt, so a new field
 * needs all three.
 */
const textField = (name: string, tag = '<input>') =>
  bag('<label class="field">', {}, [
    label(name),
    bag(tag, { vmodel: `form.${name}`, placeholder: `langMap.${name}_prompt` }),
  ]);

/**
 * One handler serves titles and tags, because each entry carries the field it belongs to.
 */
const choices = (name: string) =>
  bag('<div class="row">', { items: `@computed.${name}` }, (choice) =>
    bag('<button class="choice">', {
      text: choice('name'),
      ariaPressed: choice('isChosen'),
      onclick: 'choose',
    }),
  );

/**
 * Options and selected value both come from the store, so a choice in one list redraws the others
 * to match.
 */
const regions = (level: string) =>
  bag(
    '<select>',
    { items: `@computed.${level}`, value: `@computed.${level}Code`, onchange: 'chooseRegion' },
    (region) => bag('<option>', { text: region('name'), value: region('code') }),
  );

/**
 * The form waits for langMap, as its labels and placeholders are read from it. The login prompt
 * stands outside that condition and does not depend on the texts having loaded.
 */
export const blocks = [
  bag('<div>', { if: 'langMap' }, [
    bag('<section class="card">', {}, [
      textField('name'),
      bag('<div class="field">', {}, [label('sex'), choices('sexes')]),
      textField('mobile', '<input type="tel" maxlength="11">'),
      bag('<div class="field">', {}, [
        label('region'),
        regions('provinces'),
        regions('cities'),
        regions('counties'),
      ]),
      textField('detail'),
      bag('<div class="field">', {}, [
        label('tag'),
        choices('tags'),
        bag('<input class="choice custom">', {
          vmodel: 'customTag',
          placeholder: 'langMap.custom',
          oninput: 'writeTag',
        }),
      ]),
      bag('<label class="field">', {}, [
        label('is_default'),
        bag('<input type="checkbox" class="switch">', {
          checked: 'form.is_default',
          onchange: 'toggleDefault',
        }),
      ]),
    ]),
    bag('<textarea class="card paste">', {
      vmodel: 'pasted',
      placeholder: 'langMap.paste',
      oninput: 'recogniseLater',
    }),
    bag('<footer class="bar">', {}, [
      bag('<button class="pill wide">', { text: 'langMap.save', onclick: 'save' }),
    ]),
  ]),
  loginPrompt,
];

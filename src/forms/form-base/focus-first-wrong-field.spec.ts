import { focusFirstWrongField } from './focus-first-wrong-field';

const texts = (message = '') => `<qor-form-control-subtext>${message}</qor-form-control-subtext>`;
const wrong = texts('<qor-form-control-errors></qor-form-control-errors>');

describe('focusFirstWrongField', () => {
  it.each([
    ['a text field', `<p><input id="a">${texts()}</p><p><label><input id="b"></label>${wrong}</p>`, 'b'],
    ['the topmost one', `<p><input id="a">${wrong}</p><p><input id="b">${wrong}</p>`, 'a'],
    ['an editor', `<p><i contenteditable="true" tabindex="-1" id="a"></i>${wrong}</p><button id="b"></button>`, 'a'],
    ['what can be used', `<p><input id="a">${texts()}</p><p><input disabled><button id="b"></button>${wrong}</p>`, 'b'],
    ['the number, not its dial code', `<p><button id="a"></button><input aria-invalid="true" id="b">${wrong}</p>`, 'b'],
    ['what can be seen', `<p hidden><input id="a">${wrong}</p><p><input id="b">${wrong}</p>`, 'b'],
    ['no other field', `<p><input id="a">${texts()}</p><p>read only${wrong}</p>`, ''],
    ['nothing for the whole form', `<p><input id="a">${texts()}</p><qor-form-errors></qor-form-errors>`, ''],
  ])('focuses %s', (_name, html, id) => {
    const form = document.body.appendChild(document.createElement('form'));
    form.innerHTML = html;
    for (const hidden of form.querySelectorAll('[hidden] *')) hidden.checkVisibility = () => false;
    focusFirstWrongField(form);
    expect(document.activeElement?.id).toBe(id);
    form.remove();
  });
});

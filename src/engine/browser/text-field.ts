import type { TextField, TextFieldOptions, TextKind } from '../host';
import { screen } from '../screen';
import { cssFont } from '../text/font';

/** Phones zoom in on letters of less than 16 pixels, so the field is made larger and scaled down again. */
const ENLARGED = 2;

const BENEATH = '-1';

/** Safari proposes new passwords, by itself longer ones and with other signs than the game takes. */
const PROPOSALS = 'minlength: 6; maxlength: 16; required: lower; required: upper; required: digit';

/** What browsers call the parts of an account that they keep and fill in. */
const PARTS: Partial<Record<TextKind, AutoFill>> = {
  account: 'username',
  password: 'current-password',
  newPassword: 'new-password',
};

/** Lays a text field of the page over the game. Given the focus during a touch, it opens the phone's keyboard. */
export function openTextField(options: TextFieldOptions): TextField {
  const { kind, text, onType } = options;
  const field = document.createElement(kind === 'lines' ? 'textarea' : 'input');
  if (kind === 'password' || kind === 'newPassword') field.setAttribute('type', 'password');
  if (kind === 'newPassword') field.setAttribute('passwordrules', PROPOSALS);
  if (kind === 'number') field.inputMode = 'numeric';
  if (kind !== 'lines') field.enterKeyHint = options.goesOn ? 'go' : 'done';
  field.autocomplete = PARTS[kind] ?? 'off';
  field.autocapitalize = 'off';
  field.spellcheck = false;
  Object.assign(field.style, styleOf(options));

  // While an input method composes, its letters are not text yet, and changing them would break them off.
  field.addEventListener('input', (event) => {
    if (!(event instanceof InputEvent && event.isComposing)) onType(field.value);
  });
  field.addEventListener('compositionend', () => onType(field.value));
  field.addEventListener('keydown', (event) => {
    // The return key that only ends a composition has another code, in Safari nothing else tells it apart.
    if (!(event instanceof KeyboardEvent && event.keyCode === 13) || kind === 'lines') return;
    // Phones may still compose the last word.
    onType(field.value);
    options.onEnter();
  });
  field.addEventListener('focus', () => {
    // Browsers that fill it in tell it of a focus that it has not got.
    if (document.activeElement === field) options.onFocus();
  });
  field.addEventListener('blur', options.onLeave);
  const leave = ({ target }: Event): void => {
    if (target !== field) field.blur();
  };
  addEventListener('pointerdown', leave, true);

  const show = (shown: string, limit: number): void => {
    if (field.value !== shown) field.value = shown;
    if (Number.isFinite(limit)) field.maxLength = limit;
  };
  show(text, options.limit);
  document.body.append(field);

  return {
    show,
    place(x, y, width, height, scale) {
      const pixels = document.body.clientWidth / screen.width;
      field.style.width = `${width * ENLARGED}px`;
      field.style.height = `${height * ENLARGED}px`;
      field.style.transform = `translate(${x * pixels}px, ${(screen.height - y) * pixels}px) scale(${(scale * pixels) / ENLARGED})`;
    },
    focus() {
      field.style.zIndex = '';
      if (document.activeElement !== field) field.focus();
    },
    rest() {
      field.style.zIndex = BENEATH;
      field.blur();
      // Phones move the page to show what is typed, and some leave it there.
      scrollTo(0, 0);
    },
    close() {
      removeEventListener('pointerdown', leave, true);
      field.remove();
    },
  };
}

/** Browsers do so when the page goes on and the fields have gone with what was there before. */
export function offerToKeepAccount(): void {
  document.body.hidden = true;
  history.replaceState(null, '');
  document.body.hidden = false;
}

function styleOf(options: TextFieldOptions): Partial<CSSStyleDeclaration> {
  const { font, lineHeight, color, align, insetX, insetY } = options;
  return {
    position: 'fixed',
    zIndex: BENEATH,
    left: '0',
    top: '0',
    transformOrigin: '0 0',
    boxSizing: 'border-box',
    padding: `${insetY * ENLARGED}px ${insetX * ENLARGED}px`,
    border: 'none',
    outline: 'none',
    resize: 'none',
    background: 'none',
    // The colour that browsers give to what they have filled in would cover the game's frame.
    backgroundClip: 'text',
    font: cssFont(font, ENLARGED),
    lineHeight: `${lineHeight * ENLARGED}px`,
    color,
    caretColor: color,
    textAlign: align,
    // What the page forbids everywhere, Safari would forbid here as well, and nothing could be typed.
    webkitUserSelect: 'text',
  };
}

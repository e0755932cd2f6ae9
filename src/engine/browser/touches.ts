import { screen } from '../screen';
import { mouseMove, pressKey } from '../touch/desk';
import { touchCancel, touchEnd, touchMove, touchStart, wheel } from '../touch/fingers';

type Tell = (id: number, x: number, y: number) => void;

/** Hands the fingers and the mouse on an element to the game. */
export function listenToTouches(element: HTMLElement): void {
  const place = ({ offsetX, offsetY }: MouseEvent): [x: number, y: number] => {
    const unit = screen.width / element.clientWidth;
    return [offsetX * unit, screen.height - offsetY * unit];
  };
  const listen = (kind: `pointer${'down' | 'move' | 'up' | 'cancel'}`, tell: Tell): void => {
    element.addEventListener(kind, (event) => tell(event.pointerId, ...place(event)));
  };
  listen('pointerdown', touchStart);
  listen('pointermove', touchMove);
  listen('pointerup', touchEnd);
  listen('pointercancel', touchCancel);
  // A finger that leaves the window is still followed.
  element.addEventListener('pointerdown', ({ pointerId }) => element.setPointerCapture(pointerId));
  element.addEventListener('wheel', (event) => {
    // With this key it changes the size of the page.
    if (event.ctrlKey) return;
    // To browsers, two fingers that go sideways on a trackpad would mean the way back to the last page.
    event.preventDefault();
    wheel(...place(event), { dx: event.deltaX, dy: event.deltaY });
  });
  element.addEventListener('pointermove', (event) => {
    if (event.pointerType === 'mouse') mouseMove(...place(event));
  });
  element.addEventListener('contextmenu', (event) => event.preventDefault());
}

/** Hands the keys to the game, unless a text field has them. */
export function listenToKeys(): void {
  const listen = (kind: 'keydown' | 'keyup', isDown: boolean): void => {
    addEventListener(kind, ({ target, code }) => {
      if (target === document.body) pressKey(code, isDown);
    });
  };
  listen('keydown', true);
  listen('keyup', false);
}

import type { Overlay, VideoEvent, VideoOverlay } from '../host';
import { log } from '../log';
import { screen } from '../screen';

export function openFrame(url: string): Overlay {
  const frame = document.createElement('iframe');
  frame.src = url;
  return layOver(frame);
}

export function openVideo(url: string, onEvent: (event: VideoEvent) => void): VideoOverlay {
  const video = document.createElement('video');
  video.src = url;
  video.playsInline = true;
  video.addEventListener('canplay', () => onEvent('ready'), { once: true });
  video.addEventListener('ended', () => onEvent('completed'));
  video.addEventListener('click', () => onEvent('clicked'));
  video.addEventListener('pause', () => {
    // It also pauses when it is over, and when it is taken off the page.
    if (!video.ended && video.isConnected) onEvent('paused');
  });
  const play = (): void => {
    video.play().catch((error) => log.error(`${url} cannot be played`, error));
  };
  return { ...layOver(video), play };
}

function layOver(element: HTMLElement): Overlay {
  Object.assign(element.style, { position: 'fixed', border: 'none' });
  document.body.append(element);
  return {
    place({ x, y, width, height }) {
      const pixels = document.body.clientWidth / screen.width;
      element.style.left = `${x * pixels}px`;
      element.style.bottom = `${y * pixels}px`;
      element.style.width = `${width * pixels}px`;
      element.style.height = `${height * pixels}px`;
    },
    close: () => element.remove(),
  };
}

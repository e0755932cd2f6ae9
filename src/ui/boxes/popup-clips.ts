import { clip } from '#engine';

/** How the box of a popup springs up: from this size, in so many seconds. */
export const SPRING = { from: 0.7, seconds: 0.25, ease: 'backOut' } as const;

export const popupAppears = {
  0: { swell: SPRING.from, opacity: 0 },
  0.12: { opacity: 255 },
  [SPRING.seconds]: { swell: 1, ease: SPRING.ease },
};

const vanish = {
  0: { swell: 1, opacity: 255 },
  0.15: { swell: 0.8, opacity: 0, ease: 'quadIn' },
} as const;

/** How boxes come and go whose components wait for that. */
export const popupClips = [
  clip('showUpBoxAnimation', popupAppears),
  clip('showDownBoxAnimation', vanish),
  clip('showBoxAnimation', popupAppears),
  clip('hiddenBoxAnimation', vanish),
];

import { clip } from '#engine';

const appear = {
  0: { swell: 0.7, opacity: 0 },
  0.12: { opacity: 255 },
  0.25: { swell: 1, ease: 'backOut' },
} as const;

const vanish = {
  0: { swell: 1, opacity: 255 },
  0.15: { swell: 0.8, opacity: 0, ease: 'quadIn' },
} as const;

/** How the boxes of popups come and go. */
export const popupClips = [
  clip('showUpBoxAnimation', appear),
  clip('showDownBoxAnimation', vanish),
  clip('showBoxAnimation', appear),
  clip('hiddenBoxAnimation', vanish),
];

/**
 * Adds activityCenterScene to the scene names, with a small first letter.
 */
declare module '#engine' {
  interface Scenes {
    activityCenterScene: 'to come';
  }
}

export {};

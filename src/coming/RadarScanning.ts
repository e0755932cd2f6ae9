/**
 * Adds RadarScanning, which the radar tests open by this name, to the scene names.
 */
declare module '#engine' {
  interface Scenes {
    RadarScanning: 'to come';
  }
}

export {};

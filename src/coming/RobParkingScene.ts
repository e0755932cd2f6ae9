/**
 * Adds RobParkingScene to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    RobParkingScene: 'to come';
  }
}

export {};

import { worldScene } from '../HexMap.layout';

declare module '#engine' {
  interface Scenes {
    HexEditor: true;
  }
}

/** Where the map of the world is built, on a computer with a mouse. */
export default worldScene(true);

import { worldScene } from './HexMap.layout';

declare module '#engine' {
  interface Scenes {
    HexMap: true;
  }
}

/** A map of a whole world. No other screen leads here, and no server knows of it. */
export default worldScene(false);

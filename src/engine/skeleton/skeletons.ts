import type { Picture } from '../resources/picture';
import { readText, resources } from '../resources/resources';
import { Shelf } from '../resources/Shelf';
import type { Figure, SkeletonData } from './figure';

type Reader<F extends Figure> = new (page: Picture, skeleton: string, atlas: string) => SkeletonData<F>;

/** The skeletons of one format. */
export class Skeletons<F extends Figure> extends Shelf<SkeletonData<F>> {
  constructor(
    format: 'spine' | 'dragonbones',
    /** The libraries are large, and nothing before the first skeleton needs them. */
    loadReader: () => Promise<Reader<F>>,
  ) {
    // Brings its picture too, so that it shows at once.
    super('skeleton', async (path) => {
      const { file, atlas, picture } = resources.entry(path, format);
      const [Data, page, skeletonText, atlasText] = await Promise.all([
        loadReader(),
        resources.loadPicture(picture),
        readText(resources.url(file)),
        readText(resources.url(atlas)),
        this.loadPainter(),
      ]);
      return new Data(page, skeletonText, atlasText);
    });
  }

  /** Brings what draws them, where there is a screen: a skeleton that is there has to show at once. */
  loadPainter: () => Promise<void> = async () => {};
}

export const spines = new Skeletons('spine', async () => (await import('./spine-figure')).SpineData);

export const dragonBones = new Skeletons(
  'dragonbones',
  async () => (await import('./dragon-bones-figure')).DragonBonesData,
);

/** Loads a skeleton of either format, so that components that get its path show it at once. */
export function loadSkeleton(path: string): Promise<SkeletonData> {
  const { kind } = resources.entry(path, 'spine', 'dragonbones');
  return kind === 'spine' ? spines.load(path) : dragonBones.load(path);
}

import type { Picture } from '../resources/picture';
import { readText, resources, shareLoad } from '../resources/resources';
import { clock } from '../time/clock';
import type { Figure, SkeletonData } from './figure';

type Reader<F extends Figure> = new (page: Picture, skeleton: string, atlas: string) => SkeletonData<F>;

/** How long a skeleton stays when nobody shows it, for those who are about to. */
const SECONDS_KEPT = 10;

/** The skeletons of one format. Each is read once for all who show it. */
export class Skeletons<F extends Figure> {
  /** Those that nobody shows any more go when the device needs the memory. */
  private readonly known = new Map<string, WeakRef<SkeletonData<F>>>();

  constructor(
    private readonly format: 'spine' | 'dragonbones',
    /** The libraries are large, and nothing before the first skeleton needs them. */
    private readonly loadReader: () => Promise<Reader<F>>,
  ) {}

  /** Brings what draws them, where there is a screen: a skeleton that is there has to show at once. */
  loadPainter: () => Promise<void> = async () => {};

  /** The skeleton at a path, if it is there already. */
  get(path: string): SkeletonData<F> | null {
    return this.known.get(path)?.deref() ?? null;
  }

  /** Brings its picture too, so that it shows at once. */
  async load(path: string): Promise<SkeletonData<F>> {
    return this.get(path) ?? shareLoad(`skeleton ${path}`, () => this.read(path));
  }

  private async read(path: string): Promise<SkeletonData<F>> {
    const { file, atlas, picture } = resources.entry(path, this.format);
    const [Data, page, skeletonText, atlasText] = await Promise.all([
      this.loadReader(),
      resources.loadPicture(picture),
      readText(resources.url(file)),
      readText(resources.url(atlas)),
      this.loadPainter(),
    ]);
    const data = new Data(page, skeletonText, atlasText);
    this.known.set(path, new WeakRef(data));
    // The timer holds it so long.
    clock.after(SECONDS_KEPT, () => data);
    return data;
  }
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

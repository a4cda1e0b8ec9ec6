import { outlines, type Placement, type Track, track, transform } from './lottie';

/** How a layer's colours mix with what lies below, by the format's numbers. */
const BLENDS = { normal: 0, screen: 2, overlay: 3, hardLight: 8, add: 16 } as const;

const MATTES = { source: { td: 1 }, shown: { tt: 1 }, cutOut: { tt: 2 } } as const;

export interface Layer extends Placement {
  name: string;
  /** Its number, where other layers hang from it; else its place in the list, from 1. */
  index?: number;
  /** The number of the layer that it moves with. */
  parent?: number;
  from?: number;
  to?: number;
  start?: number;
  /** With neither shapes nor picture nor scene it only carries others. */
  shapes?: readonly object[];
  /** The id of a picture among the assets. */
  picture?: string;
  /** The id of a scene, which is drawn as one layer. */
  scene?: string;
  /** Which second of the scene is seen, where it doesn't just run. */
  moment?: Track;
  blend?: keyof typeof BLENDS;
  /** Only what lies inside this outline, in the layer's own units, is seen. */
  inside?: string;
  /** A source isn't seen itself; the layer right below it shows only where it lies, or doesn't. */
  matte?: 'source' | 'shown' | 'cutOut';
}

export interface Picture {
  id: string;
  width: number;
  height: number;
  data: Buffer;
}

/** Layers that others show as one. It is as large as the document unless it says otherwise. */
interface Scene {
  id: string;
  name?: string;
  width?: number;
  height?: number;
  layers: readonly Layer[];
}

interface DocumentParts {
  /** Of the format. */
  version?: string;
  name: string;
  width: number;
  height: number;
  /** The first frame, if not 0, and the one after the last. */
  begin?: number;
  frames: number;
  rate?: number;
  /** The first is drawn over the others. */
  layers: readonly Layer[];
  pictures?: readonly Picture[];
  scenes?: readonly Scene[];
}

function layerOf(layer: Layer, index: number, document: DocumentParts): object {
  const masks = layer.inside
    ? outlines(layer.inside).map(({ ks }) => ({
        mode: 'a',
        inv: false,
        pt: ks,
        o: { a: 0, k: 100 },
        x: { a: 0, k: 0 },
      }))
    : undefined;
  const content = () => {
    if (layer.picture) {
      return { ty: 2, refId: layer.picture };
    }
    if (layer.scene) {
      const { width, height } = { ...document, ...sceneOf(document, layer.scene) };
      const tm = layer.moment === undefined ? {} : { tm: track(layer.moment) };
      return { ty: 0, refId: layer.scene, w: width, h: height, ...tm };
    }
    return layer.shapes ? { ty: 4, shapes: layer.shapes } : { ty: 3 };
  };
  return {
    ddd: 0,
    ind: layer.index ?? index + 1,
    ...(layer.parent && { parent: layer.parent }),
    nm: layer.name,
    ...content(),
    ks: transform(layer),
    ...(masks ? { hasMask: true, masksProperties: masks } : {}),
    ...(layer.matte && MATTES[layer.matte]),
    ip: layer.from ?? 0,
    op: layer.to ?? document.frames,
    st: layer.start ?? 0,
    sr: 1,
    bm: BLENDS[layer.blend ?? 'normal'],
    ao: 0,
  };
}

const sceneOf = ({ scenes }: DocumentParts, id: string) => scenes?.find((scene) => scene.id === id);

const formatOf = ({ data }: Picture) => (data.toString('latin1', 0, 4) === 'RIFF' ? 'webp' : 'png');

export function documentOf(parts: DocumentParts) {
  const { version = '5.7.3', name, width, height, begin = 0, frames, rate = 60 } = parts;
  const { layers, pictures = [], scenes = [] } = parts;
  const draw = (list: readonly Layer[]) => list.map((layer, index) => layerOf(layer, index, parts));
  return {
    v: version,
    meta: { g: 'Rara Tarvine art', a: '', k: '', d: '', tc: '' },
    fr: rate,
    ip: begin,
    op: frames,
    w: width,
    h: height,
    nm: name,
    ddd: 0,
    assets: [
      ...pictures.map((picture) => ({
        id: picture.id,
        w: picture.width,
        h: picture.height,
        u: '',
        p: `data:image/${formatOf(picture)};base64,${picture.data.toString('base64')}`,
        e: 1,
      })),
      ...scenes.map(({ id, name: nm, layers: list }) => ({ id, nm, fr: rate, layers: draw(list) })),
    ],
    layers: draw(layers),
    markers: [],
  };
}

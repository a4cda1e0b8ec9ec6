/**
 * Builds complete Lottie files, which are animations in JSON: a document consists of layers, which
 * contain shapes, images or scenes. Times are in frames.
 */

import { outlines, type Placement, type Track, track, transform } from './lottie';

/** Blend modes with their numbers in the Lottie format. */
const BLENDS = { normal: 0, screen: 2, overlay: 3, hardLight: 8, add: 16 } as const;

const MATTES = { source: { td: 1 }, shown: { tt: 1 }, cutOut: { tt: 2 } } as const;

export interface Layer extends Placement {
  name: string;
  /** Number that the `parent` of other layers refers to. By default the position, from 1. */
  index?: number;
  /** Number of the layer whose movement, rotation and scale also apply to this one. */
  parent?: number;
  from?: number;
  to?: number;
  start?: number;
  /** A layer without shapes, picture and scene is invisible, but can be a parent. */
  shapes?: readonly object[];
  /** Id of an embedded image. */
  picture?: string;
  /** Id of a scene, which is shown as one layer. */
  scene?: string;
  /** Second of the scene to show, if it isn't simply played from its start. */
  moment?: Track;
  blend?: keyof typeof BLENDS;
  /** Mask as an SVG path in the layer's own units. Everything outside it is hidden. */
  inside?: string;
  /**
   * A "source" is invisible and masks the next layer in the list: that layer is visible only inside
   * the source ("shown") or only outside it ("cutOut").
   */
  matte?: 'source' | 'shown' | 'cutOut';
}

export interface Picture {
  id: string;
  width: number;
  height: number;
  data: Buffer;
}

/** A group of layers that other layers show as one. By default as large as the document. */
interface Scene {
  id: string;
  name?: string;
  width?: number;
  height?: number;
  layers: readonly Layer[];
}

interface DocumentParts {
  /** Version of the Lottie format. */
  version?: string;
  name: string;
  width: number;
  height: number;
  /** First frame, 0 by default. */
  begin?: number;
  /** Number of the frame after the last one. */
  frames: number;
  rate?: number;
  /** From top to bottom. */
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

import { E_RESOLUTION_TYPE, E_UI_TYPE, type ParamReqOpenUI } from './open_request'

/** One request a layer, for each variant of the layouts; layers without an entry have no background. */
type BackgroundTable = Record<E_RESOLUTION_TYPE, Partial<Record<E_UI_TYPE, ParamReqOpenUI>>>

export const BACKGROUD_RESOLUTION = table('pages/background_image', 'pages/main_ui/spine', ['zcdh.png', 'zcdh2.png'])

/** For slow devices. */
export const BACKGROUD_RESOLUTION_SMALL = table('pages/background_image_small', 'pages/main_ui/spine_small', [
  'zcdh.png',
])

function table(folder: string, clouds: string, cloudImages: string[]): BackgroundTable {
  const row = (suffix: string) => ({
    [E_UI_TYPE.STATIC_BACK]: entry('static_back_bg', E_UI_TYPE.STATIC_BACK, [`${folder}/bg_sky.jpg`]),
    [E_UI_TYPE.LAYER_1]: entry('layer_1_bg', E_UI_TYPE.LAYER_1, [`${folder}/bg_cloud_1${suffix}.png`]),
    [E_UI_TYPE.LAYER_2]: entry('layer_2_bg', E_UI_TYPE.LAYER_2, [`${folder}/bg_cloud_2${suffix}.png`]),
    [E_UI_TYPE.LAYER_3]: entry('layer_3_bg', E_UI_TYPE.LAYER_3, [`${folder}/bg_grass${suffix}.png`]),
    [E_UI_TYPE.TRANSLATE]: {
      ...entry(
        'layer_translate_bg',
        E_UI_TYPE.TRANSLATE,
        cloudImages.map((name) => `${clouds}/${name}`),
      ),
      templet: [`${clouds}/zcdh.sk`],
    },
  })
  return {
    [E_RESOLUTION_TYPE.RATIO_PAD]: row(''),
    [E_RESOLUTION_TYPE.RATIO_OTHER]: row('_pc'),
    [E_RESOLUTION_TYPE.RATIO_SMALL]: row('_pc'),
  }
}

/** Behind every page of the layer, also those that stand behind the others. */
function entry(page: string, type: E_UI_TYPE, image: string[]): ParamReqOpenUI {
  return { model: 'background_image', page, type, zOrder: -8, image }
}

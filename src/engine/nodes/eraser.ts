import {
  Geometry,
  GlProgram,
  type RenderGroup,
  Shader,
  State,
  Texture,
  UniformGroup,
  type WebGLRenderer,
} from 'pixi.js'

const place = new UniformGroup({
  /** Where the picture's upper left corner lies on the shape's texture, and how much of that the picture spans. */
  uPlace: { value: new Float32Array(4), type: 'vec4<f32>' },
  /** Where the shape ends on its texture. */
  uEnd: { value: new Float32Array(2), type: 'vec2<f32>' },
})
const shader = new Shader({
  glProgram: GlProgram.from({
    name: 'eraser',
    vertex: `
      in vec2 aPlace;
      out vec2 vPlace;
      uniform vec4 uPlace;
      void main() {
        vPlace = uPlace.xy + aPlace * uPlace.zw;
        gl_Position = vec4(aPlace * 2.0 - 1.0, 0.0, 1.0);
      }`,
    fragment: `
      in vec2 vPlace;
      out vec4 finalColor;
      uniform sampler2D uShape;
      uniform vec2 uEnd;
      void main() {
        vec2 inside = step(vec2(0.0), vPlace) * step(vPlace, uEnd);
        finalColor = vec4(1.0 - texture(uShape, vPlace).a * inside.x * inside.y);
      }`,
  }),
  resources: { uShape: Texture.EMPTY.source, place },
})
const geometry = new Geometry({
  attributes: { aPlace: { buffer: new Float32Array([0, 0, 1, 0, 1, 1, 0, 1]), format: 'float32x2' } },
  indexBuffer: new Uint16Array([0, 1, 2, 0, 2, 3]),
})
const state = Object.assign(State.for2d(), { blendMode: 'erase' })

/** Leaves of a group's picture, which is being drawn, what another one's covers. Both lie in the same space. */
export function eraseAround(shape: RenderGroup, picture: RenderGroup, { encoder }: WebGLRenderer) {
  const { source, frame: shown } = shape.texture!
  const { frame } = picture.texture!
  const [at, from] = [shape._textureBounds!, picture._textureBounds!]
  const { width, height } = source
  place.uniforms.uPlace.set([
    (from.x - at.x) / width,
    (from.y - at.y) / height,
    frame.width / width,
    frame.height / height,
  ])
  place.uniforms.uEnd.set([shown.width / width, shown.height / height])
  place.update()
  shader.resources.uShape = source
  encoder.draw({ shader, geometry, state })
}

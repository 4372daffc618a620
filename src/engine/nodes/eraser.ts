import { Geometry, GlProgram, Shader, State, Texture, UniformGroup, type WebGLRenderer } from 'pixi.js'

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

/** A drawn picture, and where its upper left corner lies. */
export interface Drawn {
  texture: Texture
  x: number
  y: number
}

/** Leaves of a picture, which is being drawn, what a shape covers. Both lie in the same space. */
export function eraseAround(shape: Drawn, picture: Drawn, { encoder }: WebGLRenderer) {
  const { source, frame } = shape.texture
  const { width, height } = source
  const { width: across, height: down } = picture.texture.frame
  place.uniforms.uPlace.set([
    (picture.x - shape.x) / width,
    (picture.y - shape.y) / height,
    across / width,
    down / height,
  ])
  place.uniforms.uEnd.set([frame.width / width, frame.height / height])
  place.update()
  shader.resources.uShape = source
  encoder.draw({ shader, geometry, state })
  // Let go: the shape may be gone before the next one comes.
  shader.resources.uShape = Texture.EMPTY.source
}

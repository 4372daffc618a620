import { Geometry, GlProgram, Shader, State, Texture, type WebGLRenderer } from 'pixi.js'

const shader = new Shader({
  glProgram: GlProgram.from({
    name: 'eraser',
    vertex: `
      in vec2 aPlace;
      out vec2 vPlace;
      void main() {
        vPlace = aPlace;
        gl_Position = vec4(aPlace * 2.0 - 1.0, 0.0, 1.0);
      }`,
    fragment: `
      in vec2 vPlace;
      out vec4 finalColor;
      uniform sampler2D uShape;
      void main() {
        finalColor = vec4(1.0 - texture(uShape, vPlace).a);
      }`,
  }),
  resources: { uShape: Texture.EMPTY.source },
})
const geometry = new Geometry({
  attributes: { aPlace: { buffer: new Float32Array([0, 0, 1, 0, 1, 1, 0, 1]), format: 'float32x2' } },
  indexBuffer: new Uint16Array([0, 1, 2, 0, 2, 3]),
})
const state = Object.assign(State.for2d(), { blendMode: 'erase' })

/** Leaves of a picture what a shape covers. Both are textures of the same size. */
export function eraseAround(shape: Texture, picture: Texture, { renderTarget, encoder }: WebGLRenderer) {
  renderTarget.bind({ target: picture.source, clear: false })
  shader.resources.uShape = shape.source
  encoder.draw({ shader, geometry, state })
}

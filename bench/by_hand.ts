import { Container, Sprite, Text, Texture } from 'pixi.js'

/** One small picture for all. */
export const picture = Texture.WHITE

/** The bench's page as somebody would write it with the renderer alone. */
export function buildByHand(): Container {
  const page = new Container()
  for (let i = 0; i < 30; i++) {
    const cell = new Container({ x: (i % 20) * 90, y: Math.floor(i / 20) * 400 })
    for (let k = 0; k < 8; k++) {
      const sprite = new Sprite(picture)
      sprite.position.set(k * 4, k * 40)
      sprite.setSize(32, 32)
      cell.addChild(sprite)
    }
    const text = new Text({ text: `第 ${i} 课`, style: { fontSize: 24 } })
    text.y = 330
    cell.addChild(text)
    page.addChild(cell)
  }
  return page
}

/** 1,000 sprites, and a function that moves each tenth. */
export function moveByHand(): { view: Container; move(step: number): void } {
  const view = new Container()
  for (let i = 0; i < 1000; i++) {
    const sprite = new Sprite(picture)
    sprite.setSize(32, 32)
    view.addChild(sprite)
  }
  const moved = view.children.filter((_, i) => i % 10 === 0)
  return {
    view,
    move: (step) => {
      for (const sprite of moved) sprite.x = (step * 7) % 900
    },
  }
}

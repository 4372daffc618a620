// The package's main file is no module, though it says so; its other one is.
export const { MaxRectsPacker }: typeof import('maxrects-packer') = await import(
  'maxrects-packer/dist/maxrects-packer.mjs' as string
)

import { stage } from './engine/stage'

void stage.open({ width: 1920, height: 1000 })

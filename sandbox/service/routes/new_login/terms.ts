import { type Ask, ok, open, routes } from '../../route'

const paragraph = (text: string) => `<p style="line-height: 2">${text}</p>`

const privacy = (whom: string) =>
  [
    `我们非常重视${whom}的个人信息，只收集学习所需要的内容。`,
    `${whom}的姓名、年级和学习记录保存在加密的服务器上，不会提供给无关的第三方。`,
    '您可以随时查看、更正或删除这些信息，也可以注销账号。',
    '&nbsp;',
    '如果您有任何问题，请联系我们的客服。',
  ]
    .map(paragraph)
    .join('')
    .repeat(4)

/** Texts that the service keeps, by title. */
const contents: Record<string, string> = {
  隐私协议: privacy('您和孩子'),
  儿童隐私协议政策: privacy('孩子'),
  // Nobody's: the account for reviews sees a smaller client.
  备案用户ID配置: '<p>999999</p>',
  补课条款: [
    '一、请假的课程可以预约互动AI课补课，每节课按约定消耗正课课时。',
    '二、预约成功后请在三十天内完成学习，过期需要重新预约，已消耗的课时不再退回。',
    '三、旷课的课程暂不支持AI补课，请联系班主任安排插班补课。',
    '四、补完课以后，可以继续完成这节课的内容巩固和专题探索。',
  ]
    .map(paragraph)
    .join(''),
  // A product of the same makers, by device.
  '平板端-云帆屋-竖屏链接': '/pictures/advice/reading.png',
  '手机端-云帆屋-竖屏链接': '/pictures/advice/reading.png',
  'pc端-云帆屋-竖屏链接': '/pictures/advice/reading.png',
}

/** Papers as pictures, and a film. */
const files: Record<string, string> = {
  备案公示文件: '/pictures/filing.png',
  补课条款: '/pictures/code.png',
  营内云朵约课二维码: '/pictures/code.png',
  数独: '/videos/sudoku.mp4',
}

export default routes({
  'api_index.php/index/publics/getRegion': open(() => ok({ isChina: true })),
  'api_index.php/index/publics/getStudentContent': open(({ body }: Ask<{ title: string }, unknown>) =>
    ok({ content: contents[body.title] ?? '', fileUrl: files[body.title] }),
  ),
})

/*
 * Answers the client's request for its configuration with a list of packages and one entry for
 * each name in `switches`. The route is open, so it must not read `child`; it takes only `off`
 * from the family, at each request, so a change there shows in the next answer.
 */
import { ok, open, routes } from '../route'

/** What the client can show or not. All of it is on, until somebody turns it off in the shell. */
export const switches =
  `recommend_tab class_page study_tab tool_case recommendation_feedback personal_Information my_course_centre
  evaluation_centre record_centre amusement_park shop_qingli app_message_push apple_order card_advertising_space
  direc_seeding_new filing_publicity playground_vivo renovate check set_up informathon course_arrangement
  receive_audition_class spirits_centre yuwen_entrance subject_screening receive_free zinnygoodstab zinnycleantab
  zinnyfoodtab zinnystorytab index_course_task_card admission_card introductory_course_card breakthrough_practice
  programmingEntrance_tip English_entrance programmingEntrance activity_class_entrance unit_xception_card helpline
  prove_tparent_helpline pay_student webchatboard AppleIDboard webchatIDboard online_consulting overseas_agreement
  camp_subscribe_qrcode subscribe_qrcode`.split(/\s+/)

const packages = `student_h5_script student_h5_english rurire_h5_res sprite_h5_res sudo_h5_res nibosmall_h5_res
  exercise_h5_res add_h5_resource watch_game_h5_res`.split(/\s+/)

const config = {
  res_list: packages.map((name) => ({ name, version: '1.0.0' })),
  cdn_host: '',
}

/**
 * `off` is optional in a family, and the default makes a missing list mean that nothing is off.
 */
export default routes({
  'api_index.php/index/publics/app_config': open(({ family: { off = [] } }) => {
    // With `off` = ['check'], `check` becomes { value: 0 } and the other switches { value: 1 }. A
    // name in `off` that isn't among the switches has no effect. The two entries after the spread
    // carry settings, not 0 or 1, and would replace a switch of the same name.
    const module_config = {
      ...Object.fromEntries(switches.map((name) => [name, { value: off.includes(name) ? 0 : 1 }])),
      advance_goclass_time: { value: 1800 },
      rurire_marvoly_cn: { value: ['/service/park'] },
    }
    return ok({ ...config, module_config })
  }),
})

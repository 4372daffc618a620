/*
 * Runs small markups through `parseMarkup` and compares what comes out, each run reduced to its
 * text and its departures from one shared base look, so that a row states only what its tags
 * changed.
 */
import { expect, test } from 'vitest'
import { parseMarkup, plain } from './markup'
import type { Look } from './measure'

/**
 * Fields left out here are undefined in the copied looks too, so they show up only when a tag sets
 * them.
 */
const base = { font: 'Base', fontSize: 20, bold: false, color: '#000000', underline: false } as Look

/** Each run as its text and what differs from the base. */
const read = (markup: string) =>
  parseMarkup(markup, base).map(({ text, look, href }) => {
    // Keys come in the order of `copyLook`, not of the markup: fontSize precedes color even where
    // the style names color first.
    const changed = Object.entries(look).filter(([key, value]) => value !== base[key as keyof Look])
    return [text, ...changed.map(([key, value]) => `${key}=${value}`), ...(href === undefined ? [] : [`href=${href}`])]
  })

// `&#999999999;` has more than the six digits `ENTITY` takes, so it stays text and never reaches
// `String.fromCodePoint`, which would throw.
test.each<[string, string, string[][]]>([
  [
    'looks, and the one before again after them',
    '<span style="color:#17AB83; font-size:26px">青</span>a<b>b<font color="red" size="30">c</font></b>',
    [['青', 'fontSize=26', 'color=#17AB83'], ['a'], ['b', 'bold=true'], ['c', 'fontSize=30', 'bold=true', 'color=red']],
  ],
  ['links', 'a <a href="event:1">b</a>', [['a '], ['b', 'underline=true', 'href=event:1']]],
  ['breaks and paragraphs', '<p>a</p><p>b</p>c<br/>d', [['a'], ['\n'], ['b'], ['\n'], ['c'], ['\n'], ['d']]],
  ['indentation as no more than a blank', '\n  a\n  b', [['a b']]],
  ['unknown, broken and dangerous tags as nothing', '<img src=x onerror="a>b">a</i><x-y>b<!-- <b> -->', [['a'], ['b']]],
  ['entities once', '&lt;b&gt; &amp;lt; &#23567;&#x5c0f;&#999999999;', [['<b> &lt; 小小&#999999999;']]],
  ['foreign words as they are', plain('<b>小  明</b>\n&lt;"'), [['<b>小  明</b>\n&lt;"']]],
  [
    'foreign words in an attribute',
    `<a href="${plain('" onclick="x')}">a</a>`,
    [['a', 'underline=true', 'href=" onclick="x']],
  ],
])('a markup gives %s', (_, markup, runs) => {
  expect(read(markup)).toEqual(runs)
})

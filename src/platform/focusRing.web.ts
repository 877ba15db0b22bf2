// Two colours, of which one shows on any surface, drawn inside: rounded buttons cut off what lies outside.
const rules = `
:where(:focus-visible) { position: relative; }
:focus-visible:not(input, textarea, select) { outline: none; }
:focus-visible:not(input, textarea, select, h1)::after, :has(> [role='switch']:focus-visible)::after {
  content: ''; position: absolute; inset: 0; border-radius: inherit; pointer-events: none;
  border: 2px solid #000; box-shadow: inset 0 0 0 2px #fff;
}
:focus-visible[role='checkbox']::after { inset: -5px; }
:has(> [role='switch']:focus-visible)::after { border-radius: 10px; box-shadow: inset 0 0 0 1px #fff; }
[role='search']:has(input:focus) { outline: 2px solid #8a8a8a; }
[role='presentation']:has(> :is(input, textarea):focus) { outline: 2px solid #8a8a8a; outline-offset: -2px; }
:is([role='search'], [role='presentation']) > :is(input, textarea), [role='switch'] { outline: none; }`

/**
 * Importing the module is enough: this runs once, on loading, and the rules then hold for the
 * whole page. The ring is an `::after` laid over the focused element, which therefore needs a
 * position; `:where` adds no specificity, so an element's own position still wins. Text fields are
 * left out, and the box around them gets an outline instead.
 */
const sheet = document.createElement('style')
sheet.textContent = rules
document.head.append(sheet)

export {}

// Drawn inside the element, since rounded buttons cut off what lies outside.
const rule =
  ':focus-visible { outline: 2px auto Highlight; outline: 2px auto -webkit-focus-ring-color; outline-offset: -2px; }'

const sheet = document.createElement('style')
sheet.textContent = rule
document.head.append(sheet)

export {}

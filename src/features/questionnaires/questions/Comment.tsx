/*
 * Edits the free text of a comment question, with a counter and, if the questionnaire offers any,
 * ready-made phrases in a sheet. The text itself isn't kept here: typing and picking a phrase both
 * go through change to onAddAnswer, and the new text comes back as currentAnswer. The only state
 * is whether the sheet is open.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { FieldHandle } from '#/forms/fieldProps'
import { Textarea } from '#/forms/Textarea'
import { translate } from '#/i18n/toolkit'
import type { EventInfo } from '#/navigation/routes'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { SlideActions } from '#/ui/components/SlideActions'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { computeCommentOptions, computeDefaultMaxLength } from './commentRules'
import type { SingleAnswerViewProps } from './questionViewProps'

type Props = SingleAnswerViewProps & { eventInfo?: EventInfo | null }

/** The sheet has to be gone before the keyboard comes. */
const focusDelay = 100

/** A text in the person's own words, or in words that the questionnaire offers. */
export const Comment = ({ question, eventInfo, currentAnswer, onAddAnswer }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  const field = useRef<FieldHandle>(null)
  const maxLength = computeDefaultMaxLength(eventInfo)
  const text = currentAnswer?.text ?? ''

  // A text of nothing but spaces counts as no answer and is reported as null. Any other text is
  // passed on untrimmed, so a space typed between two words survives, together with the id of the
  // question's first option.
  const change = (changed: string | null) =>
    changed?.trim() ? onAddAnswer(question.answers[0]?.id ?? null, changed) : onAddAnswer(null, null)
  // A phrase is added behind what is already there: Fine and Good become Fine Good. The cut is
  // needed because this text doesn't come through the field, whose maxLength limits typing.
  const options = computeCommentOptions(question.additionalConfiguration?.suggestions, (suggestion) => {
    change((text ? `${text} ${suggestion}` : suggestion).slice(0, maxLength))
    setTimeout(() => field.current?.focus(), focusDelay)
  })
  const title = translate('questionnaire.predefined_comments')
  // Without phrases an empty View takes the button's place, so the row still has two children and
  // the counter stays the second.
  return (
    <View>
      <View style={[SB_ROW, styles.head]}>
        {options.length > 0 ? (
          <Button variant="underline" isSmall startIconName="creation" onPress={() => setIsOpen(true)}>
            {title}
          </Button>
        ) : (
          <View />
        )}
        <Typography sub>{`${text.length}/${maxLength}`}</Typography>
      </View>
      <Textarea
        ref={field}
        placeholder={translate('comment')}
        value={text}
        maxLength={maxLength}
        onChangeText={change}
        inputProps={{ 'aria-label': question.shortText ?? question.longText ?? undefined }}
      />
      <SlideActions
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        title={title}
        options={options}
        renderEmpty={<EmptyComponent />}
      />
    </View>
  )
}

const styles = StyleSheet.create({ head: { marginBottom: 4 } })

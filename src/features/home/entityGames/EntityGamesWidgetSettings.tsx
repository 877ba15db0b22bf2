/*
 * A slide-in panel that sets the balance of past and future games and manages the followed
 * entities. It is controlled from outside: entities and count come in as props and changes go out
 * through callbacks, so the panel shows a change once the owner passes new props. Choosing or
 * adding an entity closes it, while moving the slider or deleting leaves it open for more changes.
 */
import { StyleSheet, View } from 'react-native'
import { SelectItem } from '#/forms/SelectItem'
import { translate } from '#/i18n/toolkit'
import { DashboardWidgetType } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { Divider } from '#/ui/components/Divider'
import { IconButton } from '#/ui/components/IconButton'
import { removeOnce } from '#/ui/components/removeOnce'
import { Slide } from '#/ui/components/Slide'
import { SliderInput } from '#/ui/components/SliderInput'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { retrieveWidgetTitle } from '../retrieveWidgetTitle'
import {
  type EntityGamesActions,
  type FollowedEntity,
  getCurrentEntity,
  SCOUTING_ENTITY_FIXTURES_MAX_COUNT,
  SCOUTING_ENTITY_FIXTURES_PAST_FUTURE,
} from './entityGamesStore'

type Props = Pick<EntityGamesActions, 'onSetFutureCount' | 'onChangeEntity' | 'onRemoveEntity'> & {
  isOpen: boolean
  onClose: () => void
  entities: FollowedEntity[]
  futureCount: number
  onPressAdd: () => void
}

/**
 * Puts the common prefix before the key: text('add_entity') looks up
 * dashboard.scouting_entity_fixtures.add_entity.
 */
const text = (key: string, values?: Record<string, number>) =>
  translate(`dashboard.scouting_entity_fixtures.${key}`, values)

/** Whom the user follows, and how many games are shown on either side of today. */
export const EntityGamesWidgetSettings = ({ isOpen, onClose, entities, futureCount, ...props }: Props) => {
  const { primary } = useTheme()
  // The limit is applied by disabling the add button, with a note above it. The comparison also
  // covers a stored list that is longer than the limit.
  const isFull = entities.length >= SCOUTING_ENTITY_FIXTURES_MAX_COUNT
  // Uses the store's own fallback, so the marked row is the entity whose games are shown even when
  // none carries the active flag.
  const current = getCurrentEntity(entities)
  // One stop for each split, from 0 to 6 future games, seven in all. The value is the future count
  // and the past gets the rest: stop 2 reads as four past and two future games.
  const splits = Array.from({ length: SCOUTING_ENTITY_FIXTURES_PAST_FUTURE + 1 }, (_, future) => ({
    value: future,
    label: text('x_past_x_future', { past: SCOUTING_ENTITY_FIXTURES_PAST_FUTURE - future, future }),
  }))
  // Wraps an action so that the panel closes right after it, in the same press.
  const closeAnd = (action: () => void) => () => {
    action()
    onClose()
  }
  // Deleting goes through removeOnce because another row can move under the finger, and the second
  // of two quick taps must not remove that one as well. The button's label includes the entity's
  // name, so that screen readers can tell the delete buttons apart.
  return (
    <Slide
      isOpen={isOpen}
      onClose={onClose}
      title={retrieveWidgetTitle(DashboardWidgetType.ScoutingEntityFixtures)}
      viewStyle={styles.content}
      renderFooter={
        <View style={styles.content}>
          {isFull && (
            <Typography sub textAlign="center">
              {text('x_limit_entities', { count: SCOUTING_ENTITY_FIXTURES_MAX_COUNT })}
            </Typography>
          )}
          <Button
            variant="outlined"
            borderRadius="full"
            startIconName="plus"
            disabled={isFull}
            onPress={closeAnd(props.onPressAdd)}
          >
            {text('add_entity')}
          </Button>
        </View>
      }
    >
      <SliderInput
        isMagnet
        values={splits}
        value={futureCount}
        color={primary}
        minLabel={text('past_games')}
        maxLabel={text('future_games')}
        onChange={props.onSetFutureCount}
      />
      <Divider />
      {entities.length === 0 && <Typography textAlign="center">{text('not_configured')}</Typography>}
      {entities.map(({ id, label }) => (
        <View key={id} style={CENTER_ROW}>
          <View style={FLEX1}>
            <SelectItem
              item={{ value: id, label }}
              selected={id === current?.id}
              onSelect={closeAnd(() => props.onChangeEntity(id))}
            />
          </View>
          <IconButton
            variant="ghost"
            iconName="delete-outline"
            accessibilityLabel={`${translate('delete')} ${label}`}
            onPress={() => removeOnce(() => props.onRemoveEntity(id))}
          />
        </View>
      ))}
    </Slide>
  )
}

const styles = StyleSheet.create({ content: { gap: THEME_SPACING_2 } })

/*
 * Joins the shared form types, the shared players and a small local store into one control. The
 * local store holds the status on display and whether the info sheet is open; a change goes
 * through it to the players store, which updates its lists. Permissions decide what a press on the
 * badge does: open the select, or open the sheet with the status's meaning.
 */
import { StyleSheet, View } from 'react-native'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { AclModule } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Slide } from '#/ui/components/Slide'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useFormTypes } from './FormTypesContext'
import { PlayerStatusBadge } from './PlayerStatusBadge'
import { usePlayers } from './PlayersContext'
import { configPlayerStatusButton, type PlayerStatusButtonInputs } from './playerStatusButtonStore'

type Props = PlayerStatusButtonInputs & {
  /** Whoever looks after the player's health in one of these teams may change the status. */
  teamIds: string[]
}

/** A player's status; a press lets medical staff change it and tells others what it means. */
export const PlayerStatusButton = ({ teamIds, ...inputs }: Props) => {
  const { allTeamsPermissionsMap } = useSdk()
  // Both the list and the map are needed: the list holds just the types in use in the account and
  // fills the options, while the map also knows the others.
  const { formTypes, formTypesMap, onLazyGetFormTypes } = useFormTypes((store) => ({
    formTypes: store.formTypes,
    formTypesMap: store.formTypesMap,
    onLazyGetFormTypes: store.onLazyGetFormTypes,
  }))
  const onUpdatePlayerStatus = usePlayers((players) => players.onUpdatePlayerStatus)
  // The two shared actions go in as props, so the local store can load types and save a status
  // without knowing the contexts.
  const { state, actions, loadingMap } = useLocalStore(configPlayerStatusButton, {
    ...inputs,
    onLazyGetFormTypes,
    onUpdatePlayerStatus,
  })
  const { currentStatus, showInfo } = state
  // True while the types load or a new status is being saved; the select is then disabled and a
  // spinner takes the badge's place.
  const isBusy = Boolean(loadingMap.onInit || loadingMap.onChangePlayerStatus)
  // One team with either right is enough. A team without an entry in the permissions map counts as
  // no right, and so does an empty teamIds.
  const canChange = teamIds.some((teamId) => {
    const rights = allTeamsPermissionsMap[teamId]
    return rights?.[AclModule.Paramedical] || rights?.[AclModule.Medical]
  })
  // Taken from the map and not from the options, so a player whose status has gone out of use
  // still shows its label.
  const statusLabel = formTypesMap[currentStatus ?? '']?.label ?? ''
  const title = translate('player_status.update_title')

  return (
    <>
      <Select
        label={title}
        enabledSlideTitle
        disabledClearable
        disabledSingleLocalState
        isDisabled={isBusy}
        options={formTypes.map(({ id, label }) => ({ value: id, label, icon: <PlayerStatusBadge status={id} /> }))}
        value={currentStatus}
        onChange={(newStatus) => {
          // A cleared or empty choice is dropped here; a player's status can be replaced but not
          // removed.
          if (newStatus) actions.onChangePlayerStatus(newStatus)
        }}
        renderSelect={(open) =>
          isBusy ? (
            <View style={styles.busy}>
              <Spinner size="small" />
            </View>
          ) : (
            <PlayerStatusBadge
              status={currentStatus}
              iconButtonsProps={{
                size: 'sm',
                accessibilityLabel: [canChange && title, statusLabel].filter(Boolean).join(', '),
              }}
              onPress={canChange ? open : actions.onPressShowInfo}
            />
          )
        }
      />
      <Slide
        isOpen={showInfo}
        onClose={actions.onPressHideInfo}
        modalProps={{ 'aria-label': translate('player_status.title') }}
        viewStyle={styles.info}
      >
        <PlayerStatusBadge status={currentStatus} size={24} />
        <Typography fontSize="xl" textAlign="center">
          {statusLabel}
        </Typography>
      </Slide>
    </>
  )
}

/**
 * The busy box has a fixed size, whatever the size of the spinner within it.
 */
const styles = StyleSheet.create({
  busy: { ...FULLY_CENTER, width: 32, height: 32 },
  info: { alignItems: 'center', gap: VIEW_SPACING },
})

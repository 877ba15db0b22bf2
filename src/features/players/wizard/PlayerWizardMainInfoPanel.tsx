/*
 * Draws the first wizard panel, with three states: a spinner while the player loads, an error with
 * a reload when that failed, and otherwise the form. The descriptors decide which fields appear,
 * and edits go out through onMainFormChange by field name. For an official player a notice above
 * the form says that federation fields can't be changed.
 */
import { StyleSheet } from 'react-native'
import { WizardForm } from '#/forms/WizardForm'
import { translate } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { useMemoFunction } from '#/ui/components/useMemoFunction'
import { getReadableColor } from '#/ui/theme/getReadableColor'
import { kvColor } from '#/ui/theme/kvColor'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getPlayerWizardDescriptors } from './mainDescriptors'
import type { PlayerWizardProps, PlayerWizardState } from './playerWizardStore'

type Props = Pick<PlayerWizardState, 'mainData' | 'haveInvalidPrincipal'> &
  Pick<PlayerWizardProps, 'playerId' | 'teamOptions' | 'sportId' | 'product'> & {
    /**
     * Receives one field at a time; the name is that of the field's descriptor, and the value's
     * type depends on the field.
     */
    onMainFormChange: (name: string, value: unknown) => void
    /**
     * Serves both the error view's reload and the form's own refresh.
     */
    onRefresh: () => Promise<unknown>
    loadingGetPlayer: boolean
    haveErrorGetPlayer: boolean
    isOfficialPlayer: boolean
  }

export const PlayerWizardMainInfoPanel = (props: Props) => {
  const theme = useTheme()
  const { playerId, sportId, product, teamOptions, isOfficialPlayer, haveInvalidPrincipal, onRefresh } = props
  // Arguments are passed one by one, not as an object that would be new on each render, so they
  // can be compared by value. The hook has to stay above the early returns below, because React
  // needs the same hooks on every render.
  const descriptors = useMemoFunction(
    getPlayerWizardDescriptors,
    sportId,
    product,
    teamOptions,
    Boolean(playerId),
    isOfficialPlayer,
    haveInvalidPrincipal,
  )
  if (props.loadingGetPlayer) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  // Without the player's data an empty form would look like a new player, so the error takes its
  // place.
  if (props.haveErrorGetPlayer) return <ErrorComponent onReload={onRefresh} style={styles.error} />
  return (
    <WizardForm
      descriptors={descriptors}
      data={props.mainData}
      onFormChange={props.onMainFormChange}
      onRefresh={onRefresh}
      renderStartDescriptor={() =>
        isOfficialPlayer && (
          <Typography fontSize="xs" textAlign="center" color={getReadableColor(kvColor.yellow.dark, theme)}>
            {translate('player.wizard.can_not_update_federation_field')}
          </Typography>
        )
      }
    />
  )
}

const styles = StyleSheet.create({ error: { margin: VIEW_SPACING } })

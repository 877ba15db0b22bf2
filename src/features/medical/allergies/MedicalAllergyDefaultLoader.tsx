/*
 * Guards the screen of one allergy with the state of its store. While a load or a deletion runs, a
 * spinner takes the place of the children; after a failed load an error view offers to reload or
 * to leave. The same flags lock the edit and delete buttons that an effect puts into the header,
 * next to the allergy's name as title.
 */
import type { NavigationProp } from '@react-navigation/native'
import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { HeaderEditDelete } from '../HeaderEditDelete'
import { useAllergy } from './AllergyContext'
import { askToDeleteAllergy } from './MedicalPlayerAllergyListView'

type Props = { navigation: NavigationProp<RouteParams>; children: ReactNode }

/** Shows the tabs of an allergy once it is there, and names it in the header. */
export const MedicalAllergyDefaultLoader = ({ navigation, children }: Props) => {
  const store = useAllergy(({ loadingMap, errorMap, ...values }) => ({
    userId: values.userId,
    allergyId: values.allergyId,
    name: values.allergy?.name,
    isBusy: Boolean(loadingMap.onGetUserAllergy || loadingMap.onDeleteUserAllergy),
    hasFailed: Boolean(errorMap.onGetUserAllergy),
    onGetUserAllergy: values.onGetUserAllergy,
    onDeleteUserAllergy: values.onDeleteUserAllergy,
    onGoBack: values.onGoBack,
  }))
  const { userId, allergyId, name, isBusy, hasFailed } = store

  // Effect events see the ids and the store of the latest render, so the header buttons stay
  // current although the effect below does not depend on them.
  const edit = useEffectEvent(() => Navigation.onNavigate('MedicalAllergyWizard', { allergyId, userId }))
  const remove = useEffectEvent(() => askToDeleteAllergy(() => store.onDeleteUserAllergy().catch(noOp)))
  // A failed deletion does not lock by itself, as only the error of the load counts. While locked
  // the children are unmounted, so state kept inside the tabs is lost on each reload.
  const isLocked = isBusy || hasFailed
  useEffect(() => {
    Navigation.onSetOptions(navigation, {
      title: name,
      headerRight: () => <HeaderEditDelete disabled={isLocked} onEdit={() => edit()} onDelete={() => remove()} />,
    })
  }, [navigation, name, isLocked])

  if (!isLocked) return children
  return (
    <CenterView style={styles.center}>
      {isBusy ? (
        <Spinner />
      ) : (
        <ErrorComponent
          message={translate('medical.e_allergy')}
          onReload={() => store.onGetUserAllergy().catch(noOp)}
          onExit={() => store.onGoBack()}
        />
      )}
    </CenterView>
  )
}

const styles = StyleSheet.create({ center: { padding: VIEW_SPACING } })

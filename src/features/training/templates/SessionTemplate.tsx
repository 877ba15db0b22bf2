/*
 * Loads one template through a store of its own and shows it with a button that hands it to the
 * caller. `ViewWrapper` switches between placeholder, error and content from the flags of
 * `onGetTemplate`, which is also what a reload calls. What using or leaving means is up to the
 * caller, so the component itself doesn't navigate.
 */
import { StyleSheet, View } from 'react-native'
import { useAccount } from '#/club/account/AccountContext'
import type { SessionTemplateRecord } from '#/club/training/templates/templateRules'
import { ExerciseContextProvider } from '#/features/exercises/ExerciseContextProvider'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Skeleton } from '#/ui/components/Skeleton'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { SessionTemplateView } from './SessionTemplateView'
import { SessionTemplateActions } from './sessionTemplateStore'

type Props = {
  templateId: string
  /** Whose template it is. */
  accountSubscriptionId?: string | null
  /**
   * Gets the whole loaded record and not just its id, so the caller needn't fetch it again.
   */
  onUseTemplate: (template: SessionTemplateRecord) => void
  onLeave: () => void
}

/** One template in full. */
export const SessionTemplate = ({ templateId, accountSubscriptionId, onUseTemplate, onLeave }: Props) => {
  const { dao } = useSdk()
  // Taken from the account context and handed to the store, which as a plain actions class can't
  // call hooks.
  const onLazyGetQuestionnaires = useAccount((account) => account.onLazyGetQuestionnaires)
  const store = useLocalStore(SessionTemplateActions, {
    dao,
    templateId,
    accountSubscriptionId,
    onLazyGetQuestionnaires,
  })
  // May still be missing when neither flag is set, hence the check before the content is rendered.
  const { template } = store.state
  const { onGetTemplate } = store.actions
  return (
    <ViewWrapper
      hasScrollView
      isLoading={Boolean(store.loadingMap.onGetTemplate)}
      renderLoading={<Placeholder />}
      showError={Boolean(store.errorMap.onGetTemplate)}
      errorProps={{ onReload: onGetTemplate, onExit: onLeave }}
    >
      {template && (
        <View style={styles.blocks}>
          <ExerciseContextProvider>
            <SessionTemplateView template={template} accountSubscriptionId={accountSubscriptionId} />
          </ExerciseContextProvider>
          <Button borderRadius="full" startIconName="book-arrow-down-outline" onPress={() => onUseTemplate(template)}>
            {translate('template.use_template')}
          </Button>
        </View>
      )}
    </ViewWrapper>
  )
}

/**
 * The number of blocks is fixed and they never change order, so the index is good enough as a key.
 */
const Placeholder = () => (
  <View style={styles.blocks}>
    {Array.from({ length: 10 }, (_, index) => (
      <Skeleton key={index} height={160} />
    ))}
  </View>
)

const styles = StyleSheet.create({ blocks: { gap: VIEW_SPACING } })

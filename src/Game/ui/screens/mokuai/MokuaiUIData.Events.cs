using brav.vrk.battle.logic.player.e;
using brav.vrk.mokuai;
using brav.vrk.mokuai.e;
using game.ui.uidata.bag;
using static game.ui.uidata.mokuai.MokuaiStringTable;
using static game.ui.uidata.mokuai.MokuaiUIData.MKU_DetailType;
using static ProtoC.TUTORIAL_FLAG;

namespace game.ui.uidata.mokuai;

// The server's answers and notices.
public sealed partial class MokuaiUIData
{
    private void registerEvents()
    {
        takeEvent<MopanUnlockCellEvent>(_ => showResult(""));
        takeEvent<MopanChangeEvent>(showResult);
        takeEvent<MokuaiBagChangeEvent>(showResult);
        takeEvent<MokuaiLevelupEvent>(onMokuaiLevelup);
        takeEvent<MokuaiChongzhuEvent>(showResult);
        takeEvent<UnlockMokuaiEvent>(onUnlockMokuai);
        takeEvent<UpdateMokuaiEvent>(onUpdateMokuai);
        takeEvent<MopanEquipMokuaiEvent>(onMopanEquipMokuai);
        takeEvent<SaveMopanPresetPlanEvent>(e => showPlanResult(e.code == 0 ? MopanPresetSaveSuccess : MopanPresetSaveFailed));
        takeEvent<ApplyMopanPresetPlanEvent>(e => showPlanResult(e.code == 0 ? MopanPresetApplySuccess : MopanPresetApplyFailed));
        takeEvent<ExchangeMokuaiEvent>(onExchangeMokuai);
        takeEvent<StartUpgradeExtractorEvent>(onStartUpgradeExtractor);
        takeEvent<UpdateExtractorEvent>(onUpdateExtractor);
        takeEvent<TakeMopingEvent>(onTakeMoping);
        takeEvent<MopingLevelupEvent>(e => m_mopingLevelUpComponent.showResult(hasLevelledUp: e.code == 0));
        takeEvent<TutorialChangeEvent>(e => m_lessons.onTutorialChangeEvent(e));
    }

    private void showResult(MokuaiEvent e) => showResult(e.uuid);

    private void showResult(string uuid)
    {
        // The materials were chosen for the block as it was.
        if (m_isChoosingMaterials && m_mokuaiUnlockComponent.holds(uuid))
            onChangeCondition(null);
        else
            refreshList();

        if (m_currDetailType == Extractor)
            m_extractorComponent.updateRewards();
        else if (m_currDetailType == MoPan)
            showBoardResult();
        else if (m_panels.ElementAtOrDefault((int)m_currDetailType) is IMokuaiWorkbench workbench)
            workbench.showResult(uuid, m_mokuaiDataList.Find(data => data.getUUID() == uuid));
    }

    private void showBoardResult()
    {
        m_mopanAreaComponent.reloadMopan();
        if (allUnlocked())
            finishLesson(TF_MOKUAI_MOPAN_UNLOCK);
        else if (!LocalPlayer.hasFlag(TF_MOKUAI_MOPAN_UNLOCK))
            m_lessons.setTutorialDirty();
    }

    private void showPlanResult(LangText text)
    {
        if (m_currDetailType != MoPan)
            return;
        Toast.low(text);
        m_mopanAreaComponent.presetPlanChanged();
    }

    private void onMokuaiLevelup(MokuaiLevelupEvent e)
    {
        showResult(e);
        if (e.code == 0)
            m_mokuaiLevelUpComponent.showLevelledUp(e.uuid);
    }

    private void onUnlockMokuai(UnlockMokuaiEvent e)
    {
        showResult(e);
        if (e.code == 0 && m_currDetailType == MokuaiUnlock)
            m_mokuaiUnlockComponent.playUnlockEffect(e.uuid);
    }

    private void onUpdateMokuai(UpdateMokuaiEvent e)
    {
        Toast.middle(e.msg);
        refreshList();
        if (m_currDetailType == MokuaiLevelUp)
            m_mokuaiLevelUpComponent.updateView();
        else if (m_currDetailType == MokuaiChongzhu)
            m_mokuaiChongzhuComponent.updateView();
    }

    private void onMopanEquipMokuai(MopanEquipMokuaiEvent e)
    {
        if (e.code == 0)
            finishLesson(TF_MOKUAI_MOPAN_EQUIP);
    }

    private void onExchangeMokuai(ExchangeMokuaiEvent e)
    {
        if (m_currDetailType != Extractor)
            return;
        BagUIUtils.hideTip();
        m_lessons.setTutorialDirty();
        m_extractorComponent.showRewards(e.code, e.times, e.cost);
    }

    private void onStartUpgradeExtractor(StartUpgradeExtractorEvent e)
    {
        m_jiansheAreaComponent.refresh();
        if (LocalPlayer.hasFlag(TF_MOKUAI_EXTRACTORLEVELUP))
            return;
        m_lessons.setTutorialDirty();
        m_jiansheAreaComponent.tutorialGuide.show(static () => finishLesson(TF_MOKUAI_EXTRACTORLEVELUP));
    }

    private void onUpdateExtractor(UpdateExtractorEvent e)
    {
        Toast.middle(e.msg);
        if (m_currDetailType == Jianshe)
            m_jiansheAreaComponent.refresh();
        else if (m_currDetailType == MoPan)
            m_mopanAreaComponent.reloadMopan(); // an upgrade lets the player unlock more cells
    }

    private void onTakeMoping(TakeMopingEvent e)
    {
        if (e.code == TakeMagicBottleCommand.BAG_FULL)
            Toast.low(CommonStringTable.ErrorFullBag);
        m_mopingLevelUpComponent.showResult(hasLevelledUp: false);
        if (e.code != 0 || LocalPlayer.hasFlag(TF_MOKUAI_MOPING))
            return;
        m_lessons.setTutorialDirty();
        m_mopingLevelUpComponent.tutorialGuide.show(m_lessons.setTutorialDirty);
    }
}

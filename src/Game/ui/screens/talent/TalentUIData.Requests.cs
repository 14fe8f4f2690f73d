using brav.vrk.talent;
using brav.vrk.talent.command;
using brav.vrk.talent.e;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.talent;

// Equipping a tree, raising a talent and resetting. The commands change the character; the screen only redraws.
public sealed partial class TalentUIData
{
    [RowOf<TalentResetInfo>] private const uint RESET_PRICE_ID = 1;

    private void onSelectTab()
    {
        if (m_viewed != null && m_viewed != equipped)
            Requests.send(new SelectTreeCommand(m_viewed.index));
    }

    private void onFinishSelectTree(FinishSelectTreeEvent e)
    {
        showAnswer(e, TalentStringTable.SelectFail);
        if (e.code == 0)
            m_lessons.setTutorialDirty();
    }

    private void onClickLevelUp(OnClickLevelUpEvent e)
    {
        if (m_lock.isHeld || LocalPlayer.character is not { } character)
            return;
        LangText? refusal = character.talentControl.tryLevelUp(e.treeID, e.talentID, e.curLevel) switch
        {
            TalentControl.TalentLevelUpErrorCode.OK => null,
            TalentControl.TalentLevelUpErrorCode.ErrorNoCount => TalentStringTable.LessCount,
            TalentControl.TalentLevelUpErrorCode.ErrorNoCondition => TalentStringTable.NotMeetCondition,
            _ => TalentStringTable.UpLevelFail,
        };
        if (refusal == null)
            m_lock.send(new TalentLvUpCommand(e.treeID, e.talentID));
        else
            Toast.low(refusal);
    }

    private void onFinishLvUpTalent(FinishLvUpTalentEvent e)
    {
        m_lock.release();
        showAnswer(e, TalentStringTable.UpLevelFail);
        if (e.code != 0)
            return;
        TutorialControl.finishTutorialCommand((byte)TUTORIAL_FLAG.TF_TALENT_ADD_POINT);
        m_treeView.showLevelUp();
    }

    private void onReset()
    {
        if (TalentResetReader.getInstance().getItem(RESET_PRICE_ID)?.costs is not [var cost, ..])
            return;
        BagUIUtils.hideTip();
        CommitTip.confirmPrice(BagUIUtils.getCommitCostType((DRAWING_FORGE_COST_TYPE)cost.costItemType), cost.costItemCount, () =>
            m_lock.send(new TalentResetCommand()));
    }

    private void onFinishResetTalent(FinishResetTalentEvent e)
    {
        m_lock.release();
        showAnswer(e, TalentStringTable.ResetFail);
    }

    private void showAnswer(TalentAnswerEvent answer, LangText failure)
    {
        if (answer.code == 0)
            refresh();
        else
            Toast.middle(failure);
    }
}

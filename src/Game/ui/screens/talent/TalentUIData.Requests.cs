using brav.vrk.talent;
using brav.vrk.talent.command;
using brav.vrk.talent.e;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.talent;

// Equipping a tree, raising a talent and resetting. The commands change the character; the screen only redraws.
public sealed partial class TalentUIData
{
    private const uint RESET_PRICE_ID = 1;

    private void onSelectTab()
    {
        if (m_viewed != null && m_viewed != equipped)
            Requests.send(new SelectTreeCommand(m_viewed.index));
    }

    private bool onFinishSelectTree(FinishSelectTreeEvent e)
    {
        showAnswer(e, TalentStringTable.SelectFail);
        if (e.code == 0)
            m_lessons.setTutorialDirty();
        return true;
    }

    private bool onClickLevelUp(OnClickLevelUpEvent e)
    {
        if (m_lock.isHeld || LocalPlayer.character is not { } character)
            return true;
        LangText? refusal = character.talentControl.tryLevelUp(e.treeID, e.talentID, e.curLevel) switch
        {
            TalentControl.TalentLevelUpErrorCode.OK => null,
            TalentControl.TalentLevelUpErrorCode.ErrorNoCount => TalentStringTable.LessCount,
            TalentControl.TalentLevelUpErrorCode.ErrorNoCondition => TalentStringTable.NotMeetCondition,
            _ => TalentStringTable.UpLevelFail,
        };
        if (refusal == null)
            request(new TalentLvUpCommand(e.treeID, e.talentID));
        else
            Toast.low(refusal);
        return true;
    }

    private bool onFinishLvUpTalent(FinishLvUpTalentEvent e)
    {
        m_lock.release();
        showAnswer(e, TalentStringTable.UpLevelFail);
        if (e.code != 0)
            return true;
        TutorialControl.finishTutorialCommand((byte)TUTORIAL_FLAG.TF_TALENT_ADD_POINT);
        m_treeView.showLevelUp();
        return true;
    }

    private void onReset()
    {
        if (TalentResetReader.getInstance().getItem(RESET_PRICE_ID)?.costs is not [var cost, ..])
            return;
        BagUIUtils.hideTip();
        CommitTip.confirmPrice(BagUIUtils.getCommitCostType((DRAWING_FORGE_COST_TYPE)cost.costItemType), cost.costItemCount, () =>
            request(new TalentResetCommand()));
    }

    private bool onFinishResetTalent(FinishResetTalentEvent e)
    {
        m_lock.release();
        showAnswer(e, TalentStringTable.ResetFail);
        return true;
    }

    private void request(Command command)
    {
        m_lock.hold();
        Requests.send(command);
    }

    private void showAnswer(TalentAnswerEvent answer, LangText failure)
    {
        if (answer.code == 0)
            refresh();
        else
            Toast.middle(failure);
    }
}

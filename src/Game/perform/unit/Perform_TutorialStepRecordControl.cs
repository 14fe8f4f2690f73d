using brav.vrk.battle.logic.net;

namespace brav.vrk.battle.perform.common;

/// <summary>Reports to the server how far the player's hero has come in the tutorial.</summary>
[RegisterControl(typeof(BattleUnit))]
public sealed class Perform_TutorialStepRecordControl(BattleUnit owner) : UnitControlBase(owner)
{
    public string m_step { get; private set; } = "";

    public void saveStep(uint frame, string step)
    {
        m_step = step;
        if (getOwner().shouldSaveDB())
            BattleSessionModule.getInstance().getSession()?.sendRecordTutorialStepCommand((int)frame, step);
    }
}

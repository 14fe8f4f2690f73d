using brav.vrk.battle.perform.common;

namespace brav.vrk.battle.perform.action;

public sealed class Perform_DeadAction(BattleUnit owner) : Perform_Action(owner)
{
    private static readonly string[] RESULT_SCREENS = [UIPaths.BATTLE_END, UIPaths.RAID_PASS, UIPaths.FUBEN_END];

    public override void onStart()
    {
        m_owner.getControl<Perform_BuffVfxControl>()?.clear();
        if (isTreasure || isAltar || unitType == UNIT_TYPE.HT_OBJECT)
            showMarker(UIParticle.Type.DEAD);
        else if (m_owner.shouldSaveDB())
            returnToBattleScreen();
        if (m_owner.avatarControl != null)
            m_owner.pgoControl?.setScale(1);
    }

    private static bool isResultShown() =>
        Array.Exists(RESULT_SCREENS, static path => UIModule.getInstance().getUIDataByName(path) is { shown: true });

    private void returnToBattleScreen()
    {
        battle.skillPrepare?.reset();
        if (m_owner.location.isInMap && !isResultShown())
            UIModule.getInstance().setUIReady(isFirst: false);
    }
}

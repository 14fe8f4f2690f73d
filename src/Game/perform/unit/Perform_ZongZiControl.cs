/*
 * Compares the wanted state with the last applied one in each routine, and sets the scale only
 * when they differ.
 */
namespace brav.vrk.battle.perform.common;

/// <summary>Keeps a boss's remains shrunk until the boss's death has been shown.</summary>
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed class Perform_ZongZiControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private bool m_shouldAppear;

    public override bool isEnabled() => unitType == UNIT_TYPE.HT_ZONGZI && base.isEnabled();

    public override void routine(int deltaTime)
    {
        if (shouldAppear() == m_shouldAppear)
            return;
        m_shouldAppear = !m_shouldAppear;
        unit.pgoControl!.setScale(m_shouldAppear ? 1 : Perform_GameObjectControl.HIDDEN_SCALE);
    }

    protected override void init() => m_shouldAppear = false;

    /// <summary>
    /// The remains stay hidden only while the boss is still an active unit, isn't in the player
    /// camp and is in its death delay. A boss without an action control counts as shown.
    /// </summary>
    private bool shouldAppear() =>
        battle.unitPool.findActiveObject(unit.asCarcass().bossDeadInfo.ownerHandle) is not { } boss
        || (CAMP_TYPE)boss.camp.type == CAMP_TYPE.CT_PLAYER
        || boss.performActionControl?.inDeadPerformDelay() != true;
}

namespace brav.vrk.battle.perform.common;

/// <summary>Makes the camp's announcement board glow while an activity reward waits to be claimed.</summary>
[RegisterControl(typeof(BattleUnit), LateRoutine = true)]
public sealed class Perform_GonggaoControl(BattleUnit owner) : UnitPerformControl(owner)
{
    [RowOf<UnitInfo>] private const uint BOARD_ID = 136;

    private eState m_state = eState.Count;

    public enum eState
    {
        Idle,
        Dead,
        Count,
    }

    public static UIParticle.Type getParticleType(eState state) => state == eState.Idle ? UIParticle.Type.IDLE : UIParticle.Type.DEAD;

    public eState getState() => m_state;

    public override void lateRoutine(int deltaTime)
    {
        // The id is tested here because a pooled unit keeps its controls when it comes back as another kind.
        if (unit.id != BOARD_ID || unit.pgoControl is not { isResLoaded: true } visual)
            return;
        bool hasNothing = GameDataCenter.getInstance().currentCharacter?.quest.hasWaitActivityClaimedItem() == false;
        eState state = hasNothing ? eState.Dead : eState.Idle;
        if (state == m_state)
            return;
        m_state = state;
        visual.showMarker(getParticleType(state));
    }

    protected override void init() => m_state = eState.Count;
}

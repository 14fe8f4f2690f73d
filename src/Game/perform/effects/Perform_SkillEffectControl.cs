namespace brav.vrk.battle.perform.common;

/// <summary>
/// Loads the effects of all skills that the units of a battle can use, so that the first hit on a floor doesn't have to wait for
/// its bundle: at once behind the loading screen, later little by little.
/// </summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed class Perform_SkillEffectControl(Battle owner) : BattlePerformControl(owner)
{
    private const int FRAMES_BETWEEN_LOOKS = 5;
    private const int DEFINITIONS_PER_FRAME = 4;

    private EffectSearch m_search = new();

    private bool isNeeded => !battle.floor.isLobby();

    /// <summary>Takes as long as it takes. Call it while the loading screen is shown.</summary>
    public void loadNow()
    {
        if (!isNeeded)
            return;
        lookAtUnits();
        do
        {
            while (m_search.takeEffect() is { } effect)
                battle.resourceControl.preload(effect);
        } while (m_search.readNext());
    }

    public override void routine(int deltaTime)
    {
        if (isNeeded && battle.frame.isLive() && battle.frame.currentFrame % FRAMES_BETWEEN_LOOKS == 0)
            lookAtUnits();
    }

    public override void routinePerform(int deltaTime)
    {
        if (m_search.takeEffect() is { } effect)
            battle.resourceControl.preloadAsync(effect);
        for (var i = 0; i < DEFINITIONS_PER_FRAME && m_search.readNext(); i++) { }
    }

    public override void close() => m_search = new();

    private void lookAtUnits()
    {
        foreach (BattleUnit unit in battle.unitPool)
            m_search.addUnit(unit);
    }
}

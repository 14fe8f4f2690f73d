using brav.vrk.battle.logic.skill;

namespace brav.vrk.battle.logic.ability;

/// <summary>The situation in which a unit's abilities are queried.</summary>
public sealed class AbilityContext : IClassObject
{
    public BattleUnit? attacker;
    public BattleUnit? defender;
    public Skill? skill;

    /// <summary>The definition that the query is about, such as a buff that is being added.</summary>
    public SkillInfoEx? resultSkillInfo;

    /// <summary>Percent to add to the chance of every script.</summary>
    public int rateUpValue;

    /// <summary>Milliseconds until the scripts run a second time; 0 if they don't.</summary>
    public int lateRountineTime;

    public void clear()
    {
        attacker = null;
        defender = null;
        skill = null;
        resultSkillInfo = null;
        rateUpValue = 0;
        lateRountineTime = 0;
    }

    public void onClassObjectRelease() => clear();
}

/*
 * Force-stops the matching buffs on each run, passing over handles that no longer lead to an
 * active buff with a BuffInfo.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Dispels a unit's beneficial, harmful or restricting buffs.</summary>
[Record]
public partial class ClearBuffLogic : SkillTemplateLogic
{
    [RowOf<SkillParamInfo>] public int paramID; // only has to exist
    public bool gain;
    public bool deBuff;
    public bool restrictEffect;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (findParam(paramID) == null)
            return;
        foreach (Handle handle in unit.buff.getBuffs())
            if (skill.getBattle().skillPool.findActiveObject(handle) is { } buff && buff.getBuffInfo() is { } info && dispels(info))
                buff.forceStop();
    }

    /// <summary>
    /// The gain value decides which of the two flags applies. With only restrictEffect set, a
    /// beneficial buff that restricts is dispelled as well.
    /// </summary>
    private bool dispels(BuffInfo buff) =>
        buff.canDispel != 0 && ((buff.gain != 0 ? gain : deBuff) || (restrictEffect && buff.restrictEffect != 0));
}

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Switches on or off whether a monster remembers who hurt it.</summary>
[Record]
public partial class SetMonsterDPSCount : SkillTemplateLogic
{
    private const int FRAMES_PER_SECOND = 16;

    public int period; // how many milliseconds back hits count
    public bool validate;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.ai is not { } ai)
            return;
        ai.countDPS = validate;
        ai.frameCount = (ushort)(period * FRAMES_PER_SECOND / 1000);
        if (!validate)
            ai.hurtList?.Clear();
    }
}

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes how thrown units rise and fall, for the rest of the battle.</summary>
[Record]
public partial class Debug_GLogic : SkillTemplateLogic
{
    public int g = 100;
    public int gRate = 2000; // in thousandths

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        Gravity gravity = skill.getBattle().unitPool.gravity = new Gravity(g, VInt.One * gRate / 1000);
        debuger.error("reset g={0} gRate={1}", gravity.g, gravity.gRate.ToString());
        return true;
    }
}

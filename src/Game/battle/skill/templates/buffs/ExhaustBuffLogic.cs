namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Runs a timed buff to its end at once, so that all its remaining ticks happen in this frame.</summary>
[Record]
public partial class ExhaustBuffLogic : SkillTemplateLogic
{
    private const int MAX_FRAMES = 999;

    [RowOf<BuffInfo>] public int buffID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.buff.findBuff((uint)buffID) is not { body.buff.lifeTime: not Skill.ENDLESS } buff
            || buff.getBuffInfo()?.frameExecute is null or 0)
            return;

        for (var frame = 0; frame < MAX_FRAMES && !buff.testStop(); frame++)
            buff.routineLogic(FRAME);
        if (!buff.testStop())
            debuger.error("overflow in exhaust buff,id={0}", buffID);
        buff.forceStop();
    }
}

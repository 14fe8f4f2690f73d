namespace brav.vrk.battle.logic.skill.templates;

/// <summary>A knock-up that can hold the unit at the top and limit its height.</summary>
[Record]
public partial class StrikeFlyLogic2 : StrikeFlyLogic
{
    public int upStayFrame; // 0 for no pause at the top
    public int maxHeight; // in thousandths, 0 for no limit

    private VInt heightLimit => VInt.One * maxHeight / 1000;

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        if (maxHeight < 1 || skill.getUnit(target) is not { } unit)
            return;
        unit.location.removeMaxHeight(heightLimit);
        skill.addLog(data, "reset maxHeight to 0");
    }

    protected override void prepareFlight(Skill skill, SkillTemplate data, LocationControl location)
    {
        if (upStayFrame != 0)
            location.upStayFrame = (byte)Math.Clamp(upStayFrame, 0, byte.MaxValue);
        if (maxHeight < 1)
            return;
        location.addMaxHeight(heightLimit);
        skill.addLog(data, $"set maxHeight {maxHeight}");
    }
}

using brav.vrk.battle.logic.skill.templates;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>The layout that all texts on the battle screen's call board have.</summary>
[Record]
public abstract partial class BaseCallBoardText : SkillTemplatePerform
{
    /// <summary>0 left, 1 right, 2 top, 3 bottom, 4 centre.</summary>
    public byte pivotType;

    public int offsetX;
    public int offsetY;
    public int duration; // milliseconds
    public int limitWidth;
    public TemplateColor color = new();
}

/// <summary>Shows the damage that a hero has dealt with the hit that triggered the skill.</summary>
[Record]
public partial class CallBoardBattleText : BaseCallBoardText
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (skill.getUnit(SKILL_TARGET.ST_TRIGGER) is not { } attacker || !attacker.isHero())
            return;
        unit.getBattle().callBoardControl.setupBoardBattle(
            pivotType, offsetX, offsetY, limitWidth, color.toColor(), duration, (uint)skill.getUseContext().damage, attacker.handle);
    }
}

[Record]
public partial class CallBoardTipText : BaseCallBoardText
{
    [RowOf<BubbleTextInfo>] public uint textID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.getBattle().callBoardControl.setupBoardTip(pivotType, offsetX, offsetY, limitWidth, color.toColor(), duration, textID, unit.handle);
}

/// <summary>Shows the stacks of a buff on the unit.</summary>
[Record]
public partial class CallBoardUnitText : BaseCallBoardText
{
    [RowOf<BuffInfo>] public uint buffID;
    public string icon = "";

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.getBattle().callBoardControl.setupBoardUnit(
            pivotType, offsetX, offsetY, limitWidth, color.toColor(), duration, buffID, unit.handle, icon);
}

/// <summary>Shows the stacks of a buff on another unit.</summary>
[Record]
public partial class CallBoardUnitText2 : BaseCallBoardText
{
    [RowOf<BuffInfo>] public uint buffID;
    public string icon = "";
    public SKILL_TARGET referUnit = SKILL_TARGET.ST_INVALIDE;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (referUnit == SKILL_TARGET.ST_INVALIDE || skill.getUnit(referUnit) is not { } carrier)
            return;
        unit.getBattle().callBoardControl.setupBoardUnitByRefUnit(
            pivotType, offsetX, offsetY, limitWidth, color.toColor(), duration, buffID, unit.handle, carrier.handle, icon);
    }
}

using brav.vrk.battle.logic.ui;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sets which buttons and which team panel the battle screen offers a hero.</summary>
[Record]
public partial class ChangeBattleUIOption : SkillTemplateLogic
{
    public bool showInteractive;
    public bool showBag;
    public UnitBattleUIControl.TEAMUI_MODE mode;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.unitBattleUIControl is not { } options)
            return;
        options.showInteractive = showInteractive;
        options.showBag = showBag;
        options.mode = mode;
    }
}

using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.input;
using game.ui.uidata.battle;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>Restores the screens that <see cref="CloseUI"/> has hidden, if the unit is the local hero.</summary>
[Record]
public partial class OpenUI : SkillTemplatePerform
{
    /// <summary>Stored, but not used.</summary>
    public string UIPath = "";

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.shouldSaveDB())
            UIModule.getInstance().deHide();
    }
}

/// <summary>Closes one screen, or hides all of them if no path is given, if the unit is the local hero.</summary>
[Record]
public partial class CloseUI : SkillTemplatePerform
{
    public string UIPath = "";

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (!unit.shouldSaveDB())
            return;
        if (string.IsNullOrEmpty(UIPath))
            UIModule.getInstance().hide();
        else
            closeIfShown(UIPath);
    }

    internal static void closeIfShown(string path)
    {
        if (UIModule.getInstance().getUIDataByName(path) is { shown: true })
            UIModule.getInstance().close(path);
    }
}

[Record]
public partial class CloseDialogue : SkillTemplatePerform
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.shouldSaveDB())
            CloseUI.closeIfShown(UIPaths.DIALOGUE);
    }
}

/// <summary>Tells the player why the unit, such as an exit or a chest, is still closed, if the skill was cast at that player's hero.</summary>
[Record]
public partial class Warning : SkillTemplatePerform
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.getBattle().playerControl.getLocalPlayerBattleUnit() is not { } hero || !hero.shouldSaveDB())
            return;
        SkillUseContext context = skill.getUseContext();
        if ((SKILL_CAST_TYPE)context.type != SKILL_CAST_TYPE.SCT_TARGET || context.body.SKillCastTarget.handle != hero.handle)
            return;
        WarningUIData.showWarning(unit);
    }
}

/// <summary>Blocks or unblocks input on every client.</summary>
[Record]
public partial class BlockInput : SkillTemplatePerform
{
    public bool blocked;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.getBattle().getControl<InputCommandBuilder>()?.blockInput(blocked);
}

/// <summary>Reports a step of the tutorial for the player's hero.</summary>
[Record]
public partial class RecordTutorialStep : SkillTemplatePerform
{
    public string step = "";

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        Battle battle = unit.getBattle();
        battle.playerControl.getLocalPlayerBattleUnit()?.tutorialStepRecControl.saveStep(battle.frame.currentFrame, step);
    }
}

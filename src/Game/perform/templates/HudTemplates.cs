using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.e;

namespace brav.vrk.battle.perform.skill.templates;

// Switches for what the battle screen shows of a unit.

[Record]
public partial class ShowCreatureHUD : SkillTemplatePerform
{
    public bool isShowHUD;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => unit.pgoControl?.isShowHUD = isShowHUD;
}

[Record]
public partial class ShowTopHp : SkillTemplatePerform
{
    public bool isShowTopHp;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => unit.pgoControl?.isShowTopHp = isShowTopHp;
}

[Record]
public partial class ShowSkillPrepare : SkillTemplatePerform
{
    public bool isShowSkillPrepare;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => unit.pgoControl?.isShowSkillPrepare = isShowSkillPrepare;
}

[Record]
public partial class ShowBattleInfoText : SkillTemplatePerform
{
    public bool isShowBattleInfo;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => unit.pgoControl?.isShowBattleInfo = isShowBattleInfo;
}

/// <summary>Opens or closes the panel with the damage that the unit has taken.</summary>
[Record]
public partial class DamageStatistics : SkillTemplatePerform
{
    public bool open;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => EventModule.raise<DamageStatisticsEvent>(request =>
    {
        request.type = open ? DamageStatisticsEvent.TYPE.OPEN : DamageStatisticsEvent.TYPE.CLOSE;
        request.unit = unit;
    });
}

[Record]
public partial class ClearPerformStatDamageLogic : SkillTemplatePerform
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => unit.getControl<Perform_StatDamageControl>()?.clear();
}

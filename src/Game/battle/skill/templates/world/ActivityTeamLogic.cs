namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Allows or forbids team invitations in this battle.</summary>
[Record]
public partial class ActivityTeamLogic : SkillTemplateLogic
{
    public bool canInviteTeam;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => skill.getBattle().team.canCreate = canInviteTeam;
}

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes a unit face the same way as another.</summary>
[Record]
public partial class CopyForwardLogic : FacingTemplate
{
    protected override VInt3? getFacing(LocationControl own, LocationControl other) => other.forward;
}

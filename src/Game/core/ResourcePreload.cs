using brav.vrk.battle.logic.skill.etc;

namespace brav.resource;

/// <summary>Loads the tables that the first battle needs while the service starts.</summary>
[RegisterModule(Load = true)]
public sealed class ResourcePreload : Module<ResourcePreload>
{
    public override int start()
    {
        ResistanceReader.getInstance();
        SkillParamReader.getInstance();
        GlobalConfigReader.getInstance();
        EquipGeneraterRuleReader.getInstance();
        AbilityReader.getInstance();
        return base.start();
    }
}

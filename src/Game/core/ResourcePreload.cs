using brav.vrk.battle.logic.skill.etc;

namespace brav.resource;

/// <summary>Reads the tables that the first battle can't wait for while the service starts.</summary>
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
